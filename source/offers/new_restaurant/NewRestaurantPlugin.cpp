/*
 * Connects the opening pack to the popup queue, the upgrade screen, the status steps and the
 * purchase flow. They all work on the state in NewRestaurantDataManager, so a purchase ends the
 * offer for the queue's icon and the upgrade button alike. The purchase hooks also keep the
 * variant fixed from the start of a payment until it is marked as done.
 */
#include "engine/ui/Text.h"
#include "level/popups/upgrades/UpgradeFloat.h"
#include "offers/new_restaurant/NewRestaurantDataManager.h"
#include "offers/new_restaurant/NewRestaurantPackPopup.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "shop/purchases/ProductFamily.h"

namespace
{
NewRestaurantDataManager& Packs() { return NewRestaurantDataManager::Instance(); }
// Buying leaves the start time in place, so both tests are needed. An offer that was never begun,
// or was left behind in an earlier kitchen, has the start time 0.
bool IsOfferRunning() { return Packs().GetCountDownStartTime() != 0 && !Packs().IsNewRestaurantPackPurchased(); }

void EndOffer(const ShopDataConfig&, const PayOrigin&)
{
    Packs().SetNewRestaurantPackPurchased(true);
    Packs().ForgetVariantInSale();
}
} // namespace

// The queue shows it once for each kitchen, and the icon then counts down.
class ZQNewRestaurantPackPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        registry.Register("NewRestaurantPack", this);
    }
    bool CanShowPopup(Row&) const override { return !Packs().IsNewRestaurantPackDisplayed(); }
    bool CanShowFloat(Row&) const override { return IsOfferRunning(); }
    std::optional<std::int64_t> GetCountDownStartTime(Row&) const override { return Packs().GetCountDownStartTime(); }
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<NewRestaurantPackPopup>(std::move(resourcePath));
    }
};

// The pack's button on the upgrade screen.
class ZQ_Popup_UpgradeFloatNewRestaurant final : public UpgradeFloat
{
public:
    void Bind(Binder& b) override
    {
        b.Button("Btn", [] { NewRestaurantPackPopup::ShowPopup(); });
        b.Node("Btn/time_bg/Text", m_itemCountDownText);
    }

private:
    bool OnTimerUpdate() override
    {
        constexpr int RowId = 1400053;
        PopupDataConfig* row = PopupManager::Instance().GetPopupDataConfigById(RowId);
        // The row is checked anew at each update, so the button also follows changes in the row's
        // own conditions.
        if (!row || !IsOfferRunning() || !row->IsAvailable()) return false;
        const std::int64_t seconds = row->GetLeftCountDownTime();
        // A negative rest is written as zero and then answered with false, while a rest of exactly
        // 0 still counts as running.
        m_itemCountDownText->SetText(ZQTimeSystem::TimeSpanFormat(std::max<std::int64_t>(seconds, 0)));
        return seconds >= 0;
    }
    // A visible countdown is refreshed five times a second, so that no second appears to be
    // skipped. While hidden, the button only has to notice that an offer has begun, and once a
    // second is enough.
    float SecondsBetweenUpdates() const override { return GetNode().IsActiveSelf() ? 0.2f : 1; }

    Ref<Text> m_itemCountDownText;
};
REGISTER_COMPONENT(ZQ_Popup_UpgradeFloatNewRestaurant);

PLUG_IN(NewRestaurantPack)
{
    AddPopupPolicy<ZQNewRestaurantPackPopupPolicy>();
    ActivityStatusManager::steps.Add("NewRestaurantPack", {.run = [](const Action<>& complete) {
                                         // Settling finishes within the call, so completion can be
                                         // reported right away.
                                         Packs().Settle();
                                         complete();
                                     }});
    UpgradeFloat::templates.Add("NewRestaurantPack", "Assets/Duviriz/Offers/NewRestaurantPack/upgrade_icon.prefab");
    // The variant is remembered when a purchase starts, looked up for the goods, and forgotten in
    // EndOffer. If it were forgotten before the goods are granted, a player who has changed
    // kitchens in between could get another pack than the one they paid for.
    ProductFamilies::all.Add(
        "NewRestaurantPack",
        {.idText = NewRestaurantDataManager::FamilyId,
         .onStorePrice = [](const ShopDataConfig& product,
                            float price) { Packs().UpdateProductRemotePrice(product.product_id_internal, price); },
         .onPurchaseStarted = [](const ShopDataConfig&) { Packs().RememberVariantInSale(); },
         .variant =
             [](const ShopDataConfig& product) {
                 return Packs().GetCurrentNewRestaurantPackConfigByProductId(product.product_id_internal);
             },
         .afterMark = EndOffer});
}
