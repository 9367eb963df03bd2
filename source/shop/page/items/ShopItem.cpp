/*
 * Fills the parts that big and small product cards share: energy minutes, diamonds, badge, price
 * and picture. Bind finds the nodes, and UpdateComponents writes the product into them when
 * SetData calls it. ShopSmallItem runs the shared step first and then adds its coins.
 */
#include "shop/page/items/ShopItem.h"

#include "engine/assets/Assets.h"
#include "engine/assets/Sprite.h"
#include "engine/ui/Image.h"
#include "shop/products/CurrencyCodeUpdater.h"
#include "shop/products/DiscountText.h"
#include "shop/products/ShopDataConfig.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ShopSmallItem);

void ShopItem::Bind(Binder& b)
{
    ShopBaseItem::Bind(b);
    b.Button("btn_price", this, &ShopItem::OnBuyBtnClicked);
    b.Node("btn_price/price", m_priceRoot);
    b.Node("btn_price/price/Text", m_priceText);
    b.Node("btn_price/discount", m_discountContainer);
    b.Node("btn_price/discount/price/Text", m_discountPriceText);
    b.Node("btn_price/discount/price_before/priceBefore_text", m_orignalPriceText);
    b.Node("btn_price/discount/discount", m_discountFlagText);
    b.Node("diamond_content/num", m_diamondCountText);
    b.Node("energe", m_thewContainer);
    b.Node("energe/thew", m_thewCountText);
    b.Node("icon", m_productImage);
    b.Node("badge", m_badgeText);
    b.Optional("pennant", m_pennant);
}

void ShopItem::UpdateComponents()
{
    const int minutes = m_config->GetThewTotalMinutes();
    m_thewContainer->SetActive(minutes > 0);
    m_thewCountText->SetText(std::to_string(minutes));
    m_diamondCountText->SetText(std::to_string(m_config->diamond));
    m_badgeText->GetNode().SetActive(m_config->badge_id != 0);
    // The pennant is bound as optional, so a template may lack it; the badge text is required.
    if (m_pennant) m_pennant->SetActive(m_config->badge_id != 0);
    m_badgeText->OnSetLanCfgId(m_config->badge_id);
    UpdatePrice();
    UpdateProductIcon();
}

void ShopItem::UpdatePrice()
{
    const bool isReduced = m_config->IsDiscountProduct();
    // Exactly one of the two price blocks is visible, and only that one gets its text. The
    // original price and the discount flag matter only for a reduced product.
    m_priceRoot->SetActive(!isReduced);
    m_discountContainer->SetActive(isReduced);
    (isReduced ? m_discountPriceText : m_priceText)->SetText(m_config->GetPriceString());
    if (!isReduced) return;
    m_orignalPriceText->SetText(CurrencyCodeUpdater::WithSymbol(m_config->GetOrignalPriceString()));
    m_discountFlagText->Show(*m_config);
}

// A product without a picture keeps the template's.
void ShopItem::UpdateProductIcon()
{
    // The file is named after the product's id, so id 7 looks for icons/7.png.
    const std::string address = Format("Assets/Duviriz/UI_Pub/Sprites/shop/icons/{0}.png", m_config->id);
    if (Assets::Exists(address)) m_productImage->SetSprite(Sprite::Load(address));
}

void ShopSmallItem::Bind(Binder& b)
{
    ShopItem::Bind(b);
    b.Node("diamond_content", m_diamondNode);
    b.Node("coin_content", m_coinNode);
    b.Node("coin_content/num", m_coinCountText);
}

void ShopSmallItem::UpdateComponents()
{
    ShopItem::UpdateComponents();
    // Diamonds and coins are judged separately: a product with 50 diamonds and 0 coins shows only
    // the diamonds, and one with both shows both.
    m_diamondNode->SetActive(m_config->diamond > 0);
    m_coinNode->SetActive(m_config->coin > 0);
    m_coinCountText->SetText(std::to_string(m_config->coin));
}
