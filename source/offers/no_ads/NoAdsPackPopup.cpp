/*
 * Sells the removal of interstitial ads, at a lower price while a discount runs. OnDataAssigned
 * picks the product and starts the countdown, OnShow sets the price's first state, and OnShowed
 * plays its fall when the discount is new. When time runs out the same popup turns back to the
 * normal price. The policy stops offering it once the ads are gone.
 */
#include "offers/no_ads/NoAdsPackPopup.h"

#include "engine/animation/Animator.h"
#include "offers/no_ads/RemoveAdsSuccessDialog.h"
#include "player/stores/UserSettings.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "shop/purchases/PurchaseHooks.h"
#include "shop/purchases/ZQNoAdsDiscountChecker.h"

REGISTER_DIALOG(NoAdsPackPopup);

namespace
{
using Checker = ZQNoAdsDiscountChecker;
const ShopDataConfig* Product(const char* id) { return ShopDataManager::Instance().GetProductByProductID(id); }

constexpr const char *PriceFalls = "NoAdsPack_Price_f", *HasFallen = "NoAdsPack_Price_c",
                     *NormalPrice = "NoAdsPack_Price_default";
} // namespace

class ZQNoAdsPackPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register("NoAdsPack", this); }
    bool CanShowPopup(Row&) const override { return !TheSettings().IsInterstitialRemoved(); }
    bool CanShowFloat(Row& row) const override { return CanShowPopup(row); }
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<NoAdsPackPopup>(std::move(resourcePath));
    }
};

PLUG_IN(NoAdsPack)
{
    AddPopupPolicy<ZQNoAdsPackPopupPolicy>();
    PurchaseHooks::showAdsRemoved.Add("NoAdsPack", [](Action<> closed) {
        RemoveAdsSuccessDialog::Show(closed);
        return true;
    });
}

void NoAdsPackPopup::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("Bg", m_offer);
    b.Node("Bg", m_animator);
    for (const char* state : {PriceFalls, HasFallen, NormalPrice}) b.Animation("Bg", state);
}

void NoAdsPackPopup::Init(Node* node)
{
    PackPopup::Init(node);
    PopupManager::Instance().NeedShowNoAdsPack = false; // until the next day's first interstitial
}

void NoAdsPackPopup::OnDataAssigned()
{
    PackPopup::OnDataAssigned();
    const std::optional<Checker::Discount> discount = Checker::IsDiscountActive();
    const ShopDataConfig* cheaper = Product(Checker::ProductIdDiscount);
    // The discount needs both a running period and a row for the cheaper product. If either is
    // missing, the popup takes the same path as at the end of a countdown, so there is one place
    // that sets the normal price.
    m_isDiscountActive = discount && cheaper;
    if (!m_isDiscountActive) return OnCountDownFinished();
    m_isFirstDiscount = discount->isFirstDiscount;
    // The start is written here already, so it is kept even if the popup goes away before
    // OnShowed, which writes it again.
    if (m_isFirstDiscount) Checker::RecordDiscountStartTime();
    m_offer->SetNormalProduct(Product(Checker::ProductIdNormal));
    Sell(*m_offer, cheaper);
    CountDown(discount->remainingSeconds, {this, &NoAdsPackPopup::OnCountDownFinished});
}

void NoAdsPackPopup::OnShow()
{
    PackPopup::OnShow();
    // A new discount first shows the normal price, so that the player can watch it fall in
    // OnShowed; a later popup starts with the fallen price. Without a discount nothing is played
    // here, as OnCountDownFinished has set the state.
    if (m_isDiscountActive) m_animator->Play(m_isFirstDiscount ? NormalPrice : HasFallen);
}

// The half hour begins when the player can see it.
void NoAdsPackPopup::OnShowed()
{
    PackPopup::OnShowed();
    // The flag is taken and cleared in one step. Another OnShowed would otherwise repeat the fall
    // and write a new start time.
    if (!std::exchange(m_isFirstDiscount, false)) return;
    m_animator->Play(PriceFalls);
    Checker::RecordDiscountStartTime();
}

void NoAdsPackPopup::OnCountDownFinished()
{
    StopCountDown();
    // Without this, a later OnShow would play a discount state over the normal price.
    m_isDiscountActive = false;
    m_offer->SetNormalProduct(nullptr);
    Sell(*m_offer, Product(Checker::ProductIdNormal));
    m_animator->Play(NormalPrice);
}

void NoAdsPackPopup::OnBought(const ShopDataConfig&)
{
    OnClose();
    RemoveAdsSuccessDialog::Show();
}
