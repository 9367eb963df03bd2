/*
 * Offers two fixed products and registers the policy that schedules them. Whether the offer goes
 * on depends on AreBothBought, which both the policy and the popup ask, so they agree on when it
 * ends.
 */
#include "offers/starter_pack/StarterPackPopup.h"

#include "popups/schedule/ZQPopupPolicyRegistry.h"

REGISTER_DIALOG(StarterPackPopup);

namespace
{
constexpr const char *LeftProduct = "com.velkomarun.starterpack.499", *RightProduct = "com.velkomarun.starterpack.999";

const ShopDataConfig* ProductOf(const char* id) { return ShopDataManager::Instance().GetProductByProductID(id); }
// A product that isn't found counts as not bought, so the offer doesn't end while one is missing
// from the shop's data.
bool IsBought(const char* id)
{
    const ShopDataConfig* product = ProductOf(id);
    return product && product->IsPurchased();
}
} // namespace

class ZQStarterPackPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register("StarterPack", this); }
    bool CanShowPopup(Row&) const override { return !StarterPackPopup::AreBothBought(); }
    bool CanShowFloat(Row&) const override { return !StarterPackPopup::AreBothBought(); }
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<StarterPackPopup>(std::move(resourcePath));
    }
};
PLUG_IN(StarterPack) { AddPopupPolicy<ZQStarterPackPopupPolicy>(); }

bool StarterPackPopup::AreBothBought() { return IsBought(LeftProduct) && IsBought(RightProduct); }

void StarterPackPopup::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("Bg/gift_left", m_left);
    b.Node("Bg/gift_right", m_right);
}

void StarterPackPopup::OnDataAssigned()
{
    PackPopup::OnDataAssigned();
    UpdateView();
}

void StarterPackPopup::UpdateView()
{
    Sell(*m_left, ProductOf(LeftProduct));
    Sell(*m_right, ProductOf(RightProduct));
}

void StarterPackPopup::OnBought(const ShopDataConfig&)
{
    // This relies on the product just bought already counting as purchased.
    if (AreBothBought()) return CloseForGoods();
    // One pack is still for sale, so the popup stays. UpdateView goes along as the callback, to
    // fill both offers anew from their products.
    ShowGoods({this, &StarterPackPopup::UpdateView});
}
