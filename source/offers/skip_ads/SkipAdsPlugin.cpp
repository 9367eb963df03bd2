/*
 * Connects the skip chances to the popup schedule, the rewarded ads, the shop, the player's items
 * and the purchases. The hooks carry control in both directions: ads and shop ask here for an
 * offer, while a change of the count is sent on as an event.
 */
#include "framework/events/ZQEventDispatcher.h"
#include "offers/skip_ads/SkipAdsPackManager.h"
#include "offers/skip_ads/SkipAdsPackPopup.h"
#include "offers/skip_ads/SkipAdsTipsPopup.h"
#include "player/PlayerHooks.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "shop/ads/AdsHooks.h"
#include "shop/page/ShopHooks.h"
#include "shop/purchases/ProductFamily.h"

namespace
{
const SkipAdsPackManager& Skips() { return SkipAdsPackManager::Instance(); }

Task<bool> OfferSkipPack()
{
    // The question comes first, and the pack opens only after a yes. False therefore covers a tip
    // that isn't due, a refusal, and a pack left without buying.
    if (!SkipAdsTipsPopup::NeedShowTips() || !co_await SkipAdsTipsPopup::Show()) co_return false;
    co_return co_await SkipAdsPackPopup::ShowPopup();
}
} // namespace

class ZQSkipAdsPackPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register("SkipAdsPack", this); }
    // With even one chance left, neither the popup nor its float is offered.
    bool CanShowPopup(Row&) const override { return Skips().GetSkipRewardAdsChanceCount() < 1; }
    bool CanShowFloat(Row&) const override { return Skips().GetSkipRewardAdsChanceCount() < 1; }
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<SkipAdsPackPopup>(std::move(resourcePath));
    }
};

PLUG_IN(SkipAdsPack)
{
    AddPopupPolicy<ZQSkipAdsPackPopupPolicy>();
    AdsHooks::offerSkipPack.Add("SkipAdsPack", OfferSkipPack);
    ShopHooks::skipAdsPack.Add("SkipAdsPack", [] { return Skips().GetShopDisplayPackConfig(); });
    PlayerHooks::skipChancesChanged.Add(
        "SkipAdsPack", [] { ZQEventDispatcher::DoEventAction(SkipAdsPackManager::SkipChanceChangedDelegate); });
    ProductFamilies::all.Add("SkipAdsPack", {.idText = SkipAdsPackManager::FamilyId,
                                             .afterContents = [](const ShopDataConfig&, const PayOrigin&) {
                                                 // From now on the popup shows a single pack instead
                                                 // of two, and the shop may show the largest.
                                                 Skips().SetUserPurchasedSkipAds(true);
                                             }});
}
