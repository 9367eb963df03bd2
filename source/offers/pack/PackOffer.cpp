#include "offers/pack/PackOffer.h"

#include "engine/animation/Animator.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "shop/products/DiscountText.h"
#include "shop/products/ShopDataConfig.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(PackOffer);

void PackOffer::Bind(Binder& b)
{
    b.Node("btn_price", m_button);
    b.Button("btn_price", this, &PackOffer::OnBuyBtnClicked);
    b.Node("btn_price", m_buttonLook);
    for (const char* state : {"price", "discount", "enabled", "disabled"}) b.Animation("btn_price", state);
    b.Node("btn_price/price/Text", m_priceText);
    b.Node("btn_price/discount/price/Text", m_reducedPriceText);
    b.Node("btn_price/discount/price_before/priceBefore_text", m_priceBeforeText);
    b.Optional("diac", m_discountNode);
    b.Optional("diac/discount", m_discountText);
    b.Optional("content/goods", m_goods);
}

void PackOffer::Created() { BindNodeAndEvent(*this, GetNode()); }

void PackOffer::Show(const ShopDataConfig* product)
{
    m_product = product;
    if (!product) return ShowSold();
    ShowPrice();
    ShowDiscount();
    if (m_goods) m_goods->Show(CommomRewardData::BuildRewardData(product->Contents()));
}

void PackOffer::ShowPrice()
{
    const bool isReduced = m_product->IsDiscountProduct();
    m_buttonLook->Play(isReduced ? "discount" : "price");
    (isReduced ? m_reducedPriceText : m_priceText)->SetText(m_product->GetPriceString());
    if (isReduced) m_priceBeforeText->SetText(m_product->GetOrignalPriceString());
}

void PackOffer::ShowDiscount()
{
    if (m_discountNode) m_discountNode->SetActive(m_product->IsDiscountProduct());
    if (m_discountText) m_discountText->Show(*m_product);
}

void PackOffer::ShowSold()
{
    m_button->SetEnable(false);
    m_buttonLook->Play("disabled");
    if (m_discountNode) m_discountNode->SetActive(false);
}

void PackOffer::OnBuyBtnClicked()
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::ShopPurchase);
    onBuy(m_product);
}
