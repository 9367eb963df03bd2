/*
 * Shows the price of a pack and how many ad skips its props hold.
 */
#include "shop/page/items/ShopSkipAdsItem.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "shop/products/ShopDataConfig.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ShopSkipAdsItem);

void ShopSkipAdsItem::Bind(Binder& b)
{
    ShopBaseItem::Bind(b);
    b.Button("bg/btn_price", this, &ShopSkipAdsItem::OnBuyBtnClicked);
    b.Node("bg/btn_price/price/Text", m_priceText);
    b.Node("bg/content/count", m_countText);
}

void ShopSkipAdsItem::UpdateComponents()
{
    // The amount alone: GetPriceString adds no currency sign.
    m_priceText->SetText(m_config->GetPriceString());
    // Counted from the parsed props, so the label follows the row's contents.
    m_countText->SetText(std::to_string(m_config->PropsDictionary().Count(Props::Item::SkipAd)));
}
