/*
 * Declares a product card that passes itself to its owner when tapped, so that one handler can
 * serve several cards.
 */
#pragma once

#include "player/rewards/CommomRewardData.h"
#include "shop/products/IAPItem.h"
#include "ui/binding/ZQUIObject.h"

class DiscountText;
class ZQUILangText;

// The card of a product that holds unlimited energy.
class ThewPackItem final : public IAPItem, public ZQUIObject
{
public:
    static void Describe(Description<ThewPackItem>& is) { is.Also<IAPItem>(); }

    // Must be set before the player can tap the card. ThewDialog does so in OnStart, with the same
    // handler for both of its cards.
    Action<ThewPackItem&> OnItemClickCallback;

    void Bind(Binder& b) override;
    void Created() override;
    void Started() override { UpdateView(); }
    void UpdateView();

private:
    void ShowPrice();
    void ListOtherGoods(CommomRewardData goods);
    void OnPackBuyClicked() { OnItemClickCallback(*this); }

    Ref<Node> m_discountNode, m_goods, m_cell;
    Ref<ZQUILangText> m_priceOfPack, m_countText;
    Ref<DiscountText> m_discountText;
};
