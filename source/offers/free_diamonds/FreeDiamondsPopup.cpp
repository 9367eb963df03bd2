/*
 * Runs the popup that gives diamonds for an ad, opened either by the popup queue or by the shop.
 * The ad's reward arrives in OnAdsRewarded, which pays and closes. Leaving by the X pays nothing,
 * but may lead to the pack that skips ads.
 */
#include "offers/free_diamonds/FreeDiamondsPopup.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/ZQGameConfigManager.h"
#include "engine/base/Random.h"
#include "framework/time/ZQTimeSystem.h"
#include "map/progress/MapDataManager.h"
#include "offers/skip_ads/SkipAdsPackPopup.h"
#include "player/stores/UserItems.h"
#include "player/stores/UserStore.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "shop/page/ShopVisit.h"
#include "ui/widgets/ZQUISelectButton.h"

REGISTER_DIALOG(FreeDiamondsPopup);

namespace
{
ZQKVDataBase& Store() { return UserStore(); }

// The first ads of a day pay more.
int DiamondsForAd()
{
    constexpr int GenerousAds = 3, Least = 2, Most = 3;
    const RewardAdsDataConfig* position = ZQRewardAdsManager::FindPosition(AdPosition::FreeDiamonds);
    // A count of 3 still draws 2 or 3 diamonds, while a count of 4 gives 1. Without a configured
    // position the higher amount applies too. The upper bound of the draw is exclusive, hence the
    // added one.
    return position && position->GetCurrentDayDisplayCount() > GenerousAds ? 1 : Random::Int(Least, Most + 1);
}

RewardReceipt GrantForAd() { return ShopVisit::GrantFreeDiamonds(DiamondsForAd()); }

// At most every other day, and recorded.
bool TakeSkipAdsSuggestion()
{
    constexpr const char* Key = "KEY_SKIP_ADS_PACK_SHOW_FROM_DIAMOND_TIME";
    constexpr std::string_view DayFormat = "yyyyMMdd";
    const bool isChina = ZQGameConfigManager::Instance().IsChannelCN();
    // The suggestion is for the Chinese channel, and for players who don't own the item that skips
    // ads.
    if (!isChina || TheItems().GetItemCount(UserItems::Item::SkipAd) > 0) return false;
    const DateTime today = ZQTimeSystem::GetCurrentDayStartDateTime();
    // A missing or unreadable date becomes the default one, so that the first suggestion isn't
    // held back.
    const DateTime last = DateTime::Parse(Store().ReadString(Key), DayFormat).value_or(DateTime());
    // Whole days are compared: after a suggestion on the 10th, the 11th is exactly one day later
    // and is refused, and the 12th is accepted. The date is written just when the answer is yes,
    // so a refusal doesn't prolong the wait.
    if (today - last <= std::chrono::days(1)) return false;
    Store().WriteString(Key, today.ToText(DayFormat));
    return true;
}
} // namespace

Task<> FreeDiamondsPopup::Show()
{
    co_await ZQUIDialogManager::ShowDialog<FreeDiamondsPopup>(Data{.isFromShop = true});
}

Task<> FreeDiamondsPopup::SetStage()
{
    co_await MapDataManager::Instance().JumpToLevle({.world = 1, .kitchen = 2, .level = 10}, {});
}

void FreeDiamondsPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Button("Bg/btn_close", this, &FreeDiamondsPopup::OnCloseBtnClicked);
    b.Button("Bg/btn_play", this, &FreeDiamondsPopup::OnPlayBtnClicked);
    b.Node("Bg/Toggle/toggle", m_autoPlayToggle);
}

void FreeDiamondsPopup::OnStart()
{
    PopupBase::OnStart();
    // Stands in for the AddDelegate call of the other ad dialogs. This ad has further places that
    // pay for it, and one view must not be paid twice.
    m_soleAdListener.emplace(*this);
    m_invokeDismissDelegate = !data.isFromShop;
    // Switches the parent, so that whatever surrounds the toggle disappears with it.
    m_autoPlayToggle->GetNode().Parent()->SetActive(!data.isFromShop);
    // The stored choice is set before the handler is attached, so restoring it doesn't write it
    // back.
    m_autoPlayToggle->SetSelect(Store().ReadBool(KEY_AUTO_PLAY));
    m_autoPlayToggle->SetSelectedChangedHandle(
        [](ZQUISelectButton&, bool isOn) { Store().WriteBool(KEY_AUTO_PLAY, isOn); });
}

void FreeDiamondsPopup::OnRemoved()
{
    PopupBase::OnRemoved();
    m_soleAdListener.reset();
    ZQRewardAdsManager::Instance().RemoveDelegate(this, AdPosition::FreeDiamonds, GrantForAd);
}

void FreeDiamondsPopup::OnPlayBtnClicked() { ZQRewardAdsManager::Instance().ShowRewardAds(AdPosition::FreeDiamonds); }

void FreeDiamondsPopup::OnCloseBtnClicked()
{
    OnClose([] {
        // Asked on this way out alone; a player who has just been rewarded closes the popup
        // without a suggestion.
        if (TakeSkipAdsSuggestion()) SkipAdsPackPopup::ShowPopup();
    });
}

void FreeDiamondsPopup::OnAdsRewarded(AdPosition position)
{
    if (position != AdPosition::FreeDiamonds) return;
    // The amount is drawn once, inside the grant, so the animation shows what was really paid.
    CommonRewardDialog::ShowRewardAnimation(GrantForAd());
    OnClose();
}
