#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "offers/pack/PackGoods.h"

class Animator;
class DiscountText;
class ZQUIButton;
class ZQUILangText;
struct ShopDataConfig;

// The place in a popup where one product is sold: its goods, its price before and now, how much is off, and the button that
// buys it, or `btn_purchased` in its place once it is sold. It fits the kit's `offer_frame`, and any node with such children;
// only the button must be there.
class PackOffer : public Component, public ZQUIObject
{
public:
    virtual void Show(const ShopDataConfig* product); // one that counts as bought is shown as sold, and so is null
    // The same goods at their normal price. Otherwise the price before is worked out from how much is off.
    void SetNormalProduct(const ShopDataConfig* normal) { m_normal = normal; }
    void SetCanBuy(bool canBuy); // else the button is grey

    Action<const ShopDataConfig*> onBuy; // set by PackPopup

    void Bind(Binder& b) override;
    void Created() override;

protected:
    void AssignNodes();

private:
    void ShowPrice();
    void OnBuyBtnClicked();

    bool m_isAssigned = false;
    const ShopDataConfig *m_product = nullptr, *m_normal = nullptr;
    Ref<ZQUIButton> m_button;
    Ref<Animator> m_buttonLook;
    Ref<ZQUILangText> m_priceText, m_reducedPriceText, m_priceBeforeText;
    Ref<Node> m_discountNode, m_soldMark;
    Ref<DiscountText> m_discountText;
    Ref<PackGoods> m_goods;
};
