/*
 * Links the legal pages and the erase dialog to their buttons. The general pages are the
 * publisher's, while the two for children are the studio's; ZQURL::Open picks the website or the
 * game's own text.
 */
#include "account/settings/UIPopup_About.h"

#include "account/login/UIPopup_EraseData.h"
#include "account/privacy/ZQURL.h"

REGISTER_DIALOG(UIPopup_About);

void UIPopup_About::Show() { ZQUIDialogManager::ShowDialog<UIPopup_About>(); }

void UIPopup_About::Bind(Binder& b)
{
    b.Button("Bg/content/links/btn_privacy", [] { ZQURL::Open(ZQURL::PublisherPrivacy); });
    b.Button("Bg/content/links/btn_protocol", [] { ZQURL::Open(ZQURL::PublisherTerms); });
    b.Button("Bg/content/links/btn_kidsprivacy", [] { ZQURL::Open(ZQURL::KIDS_PRIVACY); });
    b.Button("Bg/content/links/btn_kidsprotocol", [] { ZQURL::Open(ZQURL::KIDS_PROTOCOL); });
    b.Button("Bg/content/btn_erase", OnErasedataClicked);
    b.CloseButton("Bg/btn_close", this);
}

void UIPopup_About::OnErasedataClicked()
{
    // Nothing is erased here: this only opens the next dialog, with default data.
    ZQUIDialogManager::ShowDialog<UIPopup_EraseData>(UIPopup_EraseData::Data{});
}
