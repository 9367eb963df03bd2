/*
 * Puts the ad for diamonds on the map and into the shop. The policy ties the popup and its icon to
 * the ad's availability, the icon opens the popup or starts the ad itself, and the hooks let the
 * shop open the popup and the float panel report a reward.
 */
#include "map/floats/FloatItem.h"
#include "map/floats/FloatPanel.h"
#include "offers/free_diamonds/FreeDiamondsPopup.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "shop/page/ShopHooks.h"

namespace
{
// Kept as a singleton, so that an icon which is created anew doesn't report itself a second time.
struct FreeDiamondsIcon
{
    bool NeedSendAdsShowEvent = true; // once, and again after each reward
};

bool IsAdReady() { return ZQRewardAdsManager::Instance().IsRewardPositionAvailable(AdPosition::FreeDiamonds); }
} // namespace

class ZQFreeDiamondsPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register("FreeDiamonds", this); }
    // The row has no say in this: the popup and the icon both depend on the ad alone.
    bool CanShowPopup(Row&) const override { return IsAdReady(); }
    bool CanShowFloat(Row&) const override { return IsAdReady(); }
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<FreeDiamondsPopup>(std::move(resourcePath));
    }
};

// A tap opens the popup, or at once the ad if the player has chosen so. The strip pays for that ad.
class FreeDiamondFloatItem final : public FloatItem
{
public:
    void Started() override
    {
        // The first icon to start takes the flag and reports; later ones leave here until a reward
        // has set it again.
        if (!std::exchange(Singletons::The<FreeDiamondsIcon>().NeedSendAdsShowEvent, false)) return;
        StatisticsManager::Send(StatisticsManager::Event::FreeDiamondsVideoShown);
        AdReports::ReportButtonShown(AdPosition::FreeDiamonds);
    }
    void OnButtonClicked() override
    {
        const bool isAutomatic = UserStore().ReadBool(FreeDiamondsPopup::KEY_AUTO_PLAY);
        // The base opens the popup. The toggle in that popup writes the key read above.
        if (!isAutomatic) return FloatItem::OnButtonClicked();
        ZQRewardAdsManager::Instance().ShowRewardAds(AdPosition::FreeDiamonds);
    }
};
REGISTER_COMPONENT(FreeDiamondFloatItem);

PLUG_IN(FreeDiamonds)
{
    AddPopupPolicy<ZQFreeDiamondsPopupPolicy>();
    ShopHooks::showFreeDiamonds.Add("FreeDiamonds", [] { FreeDiamondsPopup::Show(); });
    // Sets the flag without reporting, so the next event is sent when an icon starts again.
    FloatPanel::onFreeDiamondsRewarded.Add("FreeDiamonds",
                                           [] { Singletons::The<FreeDiamondsIcon>().NeedSendAdsShowEvent = true; });
}
