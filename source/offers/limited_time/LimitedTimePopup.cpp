/*
 * Sells the limited offer in a popup and decides when it may come by itself. OnDataAssigned finds
 * the product and starts the countdown, and OnShow records how many losses the player had. The
 * policy measures from that record before it lets the popup appear again.
 */
#include "offers/limited_time/LimitedTimePopup.h"

#include "offers/pack/LastDisplay.h"
#include "player/UserGameCountManager.h"
#include "popups/schedule/PopupManager.h"
#include "shop/strategy/OfferStrategy.h"

REGISTER_DIALOG(LimitedTimePopup);
PLUG_IN(LimitedTime) { AddPopupPolicy<ZQLimitedTimeOfferPopupPolicy>(); }

namespace
{
int LostLevels(const PopupDataConfig& row)
{
    return UserGameCountManager::Instance().GetUserFightFailedCount(row.availableLevel);
}
} // namespace

LimitedTimePopup::Data LimitedTimePopup::Sample()
{
    return {.displayData = ShopDataManager::Instance().GetProductByProductID("com.velkomarun.limitedtime4.999")};
}

void LimitedTimePopup::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("Bg", m_offer);
    b.Node("Bg/panel/backdrop/usual", m_usualScene);
    b.Node("Bg/panel/backdrop/other", m_otherScene);
}

void LimitedTimePopup::OnDataAssigned()
{
    PackPopup::OnDataAssigned();
    // A product given by the caller is shown as it is, with no look at the running offer and no
    // countdown.
    if (data.displayData) return Show(*data.displayData);
    const std::optional<DGift> gift = OfferStrategy::LimitedOffer();
    if (!gift) return OnClose(); // it has ended since the icon was drawn
    if (const ShopDataConfig* product = ShopDataManager::Instance().GetProductByID(gift->id)) Show(*product);
    // Dividing by one second turns the remaining time into a plain number of seconds.
    CloseIn((gift->exp - ZQTimeSystem::GetCurrentDateTime()) / std::chrono::seconds(1));
}

void LimitedTimePopup::Show(const ShopDataConfig& product)
{
    constexpr int FirstUsual = 1200052, LastUsual = 1200055;
    // Both ends belong to the range: 1200052 and 1200055 get the usual scene, 1200056 the other
    // one.
    const bool isUsual = product.id >= FirstUsual && product.id <= LastUsual;
    m_usualScene->SetActive(isUsual);
    m_otherScene->SetActive(!isUsual);
    Sell(*m_offer, &product);
}

void LimitedTimePopup::OnShow()
{
    PackPopup::OnShow();
    // Stored when the popup is shown and not when it is checked, so a check that leads to nothing
    // doesn't move the mark.
    if (Config()) LastDisplay<LimitedTimePopup>::Levels() = LostLevels(*Config());
}

bool ZQLimitedTimeOfferPopupPolicy::CanShowPopup(Row& row) const
{
    constexpr int LevelsBetween = 2;
    if (!PopupManager::LimitedCfgAvailable(row)) return false;
    const int lost = LostLevels(row), before = LastDisplay<LimitedTimePopup>::Levels();
    // With 0 recorded, the first loss shows the popup and 1 is stored. Losses 2 and 3 are then 1
    // and 2 further on, which isn't enough; loss 4 is 3 further and shows it again.
    return lost == 1 ? before < 1 : lost - before > LevelsBetween;
}

// The icon doesn't depend on losses, so it can be there while the popup holds back.
bool ZQLimitedTimeOfferPopupPolicy::CanShowFloat(Row& row) const { return PopupManager::LimitedCfgAvailable(row); }
