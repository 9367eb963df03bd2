/*
 * Opens a legal page on its website, and falls back to the game's own text if there is no address
 * or the site can't be shown.
 */
#include "account/privacy/ZQURL.h"

#include "account/privacy/LegalTextPopup.h"
#include "framework/net/Sites.h"
#include "platform/ZQBaseSDKManager.h"

void ZQURL::Open(const Page& page)
{
    const std::string site = Sites::AddressOf(page.site);
    const bool isOpen = !site.empty() && ZQBaseSDKManager::Instance().showWebsite(site + page.path);
    // A text id of 0, as in ICP, means there is nothing to fall back on.
    if (!isOpen && page.own.text != 0) ZQUIDialogManager::ShowDialog<LegalTextPopup>({page.own});
}
