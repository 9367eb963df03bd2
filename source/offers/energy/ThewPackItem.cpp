/*
 * Fills the card of one shop product with its price, discount, minutes of unlimited energy and
 * other contents. Created binds the nodes and subscribes to changes of the currency, after which
 * ShowPrice alone runs again; Started fills in the rest. A tap is passed on to the owner through
 * OnItemClickCallback.
 */
#include "offers/energy/ThewPackItem.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "framework/events/ZQEventDispatcher.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQRewardItem.h"
#include "shop/products/DiscountText.h"
#include "shop/products/ShopDataManager.h"
#include "ui/binding/Binder.h"
#include "ui/language/TimeSpanText.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ThewPackItem);

void ThewPackItem::Bind(Binder& b)
{
    b.Node("contents/goods", m_goods);
    b.Node("contents/goods/item", m_cell);
    b.Node("btn_price/price/Text", m_priceOfPack);
    b.Node("discount", m_discountNode);
    b.Node("discount/num", m_discountText);
    b.Node("contents/energy/count", m_countText);
    b.Button("btn_price", this, &ThewPackItem::OnPackBuyClicked);
}

void ThewPackItem::Created()
{
    BindNodeAndEvent(*this, GetNode());
    ZQEventDispatcher::AddEventAction(ShopDataManager::OnCurrencyCodeChanged, this, &ThewPackItem::ShowPrice);
}

void ThewPackItem::ShowPrice()
{
    if (const ShopDataConfig* product = GetShopDataConfig()) m_priceOfPack->SetText(product->GetPriceString());
}

void ThewPackItem::UpdateView()
{
    const ShopDataConfig* product = GetShopDataConfig();
    // A card without a product hides itself and skips the rest, which needs one.
    if (!product) return GetNode().SetActive(false);
    m_discountNode->SetActive(product->IsDiscountProduct());
    m_discountText->Show(*product);
    ShowPrice();
    m_countText->SetText(TimeSpanText::OfMinutes(product->GetThewTotalMinutes(), TimeSpanText::Hours::Whole));
    ListOtherGoods(product->Contents());
}

void ThewPackItem::ListOtherGoods(CommomRewardData goods)
{
    // The unlimited energy already has its own text on the card, so it is taken out here and not
    // listed twice. The goods are passed by value, so the product keeps its contents.
    goods.PropsDictionary.Remove(Props::Item::UnlimitedEnergyOneMinute);
    // A product that holds nothing but unlimited energy is now equal to empty goods, and the whole
    // list is hidden.
    m_goods->SetActive(goods != CommomRewardData());
    for (const RewardObject& reward : ZQRewardHelper::BuildRewardList(goods))
    {
        Node& cell = m_cell->Copy(m_goods);
        cell.SetActive(true);
        cell.GetOrAdd<ZQRewardItem>().SetReward(reward);
    }
}
