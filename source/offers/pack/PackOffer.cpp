/*
 * Shows one product for sale and hands a tap on the button to `onBuy`. Show may come before
 * Created, so both go through AssignNodes, which binds the nodes once. The product is kept after
 * Show, because ShowPrice runs again by itself when the shop's currency changes.
 */
#include "offers/pack/PackOffer.h"

#include "engine/animation/Animator.h"
#include "framework/events/ZQEventDispatcher.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "shop/products/CurrencyCodeUpdater.h"
#include "shop/products/DiscountText.h"
#include "shop/products/ShopDataManager.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(PackOffer);

void PackOffer::Bind(Binder& b)
{
    b.Node("btn_price", m_button);
    b.Button("btn_price", this, &PackOffer::OnBuyBtnClicked);
    b.Node("btn_price", m_buttonLook);
    // Show and SetCanBuy play these by name on the same node, so the names must match theirs.
    for (const char* state : {"price", "discount", "enabled", "disabled"}) b.Animation("btn_price", state);
    b.Node("btn_price/price/Text", m_priceText);
    b.Node("btn_price/discount/price/Text", m_reducedPriceText);
    b.Node("btn_price/discount/price_before/priceBefore_text", m_priceBeforeText);
    // From here on a node may be missing, and Show tests each of these before it uses it.
    b.Optional("btn_purchased", m_soldMark);
    b.Optional("diac", m_discountNode);
    b.Optional("diac/discount", m_discountText);
    b.Optional("content/goods", m_goods);
}

// The popup may be hidden below a dialog when this is filled.
void PackOffer::AssignNodes()
{
    if (!std::exchange(m_isAssigned, true)) BindNodeAndEvent(*this, GetNode());
}

void PackOffer::Created()
{
    AssignNodes();
    ZQEventDispatcher::AddEventAction(ShopDataManager::OnCurrencyCodeChanged, this, &PackOffer::ShowPrice);
}

// SetNormalProduct draws nothing itself, so it has to be called before this to be seen at once.
void PackOffer::Show(const ShopDataConfig* product)
{
    AssignNodes();
    m_product = product;
    // Null counts as sold, so `!isSold` below also means that there is a product to ask for its
    // discount.
    const bool isSold = !product || product->IsPurchased();
    if (product) m_buttonLook->Play(product->IsDiscountProduct() ? "discount" : "price");
    ShowPrice();
    SetCanBuy(!isSold);
    if (m_soldMark)
    {
        m_soldMark->SetActive(isSold);
        m_button->GetNode().SetActive(!isSold);
    }
    if (m_discountNode) m_discountNode->SetActive(!isSold && product->IsDiscountProduct());
    if (m_discountText && product) m_discountText->Show(*product);
    if (m_goods && product) m_goods->Show(CommomRewardData::BuildRewardData(product->Contents()));
}

void PackOffer::ShowPrice()
{
    // The currency can change before the first Show, or after one with null. The texts then stay
    // as they are.
    if (!m_product) return;
    // A normal product lends its price to this text and to the one before; the reduced text keeps
    // the price of the product on sale.
    m_priceText->SetText((m_normal ? m_normal : m_product)->GetPriceString());
    m_reducedPriceText->SetText(m_product->GetPriceString());
    m_priceBeforeText->SetText(
        CurrencyCodeUpdater::WithSymbol(m_normal ? m_normal->GetPriceString() : m_product->GetOrignalPriceString()));
}

void PackOffer::SetCanBuy(bool canBuy)
{
    m_button->SetEnable(canBuy);
    m_buttonLook->Play(canBuy ? "enabled" : "disabled");
}

void PackOffer::OnBuyBtnClicked()
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::ShopPurchase);
    onBuy(m_product);
}
