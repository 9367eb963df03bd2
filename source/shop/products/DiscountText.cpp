#include "shop/products/DiscountText.h"

#include "shop/products/ShopDataConfig.h"
#include "ui/language/ZQLanguageManager.h"

REGISTER_COMPONENT(DiscountText);

void DiscountText::Show(const ShopDataConfig& product)
{
    m_percentOff = product.discount;
    RefreshText();
}

void DiscountText::RefreshText()
{
    text_args = {AsText(ZQLanguageManager::Instance().IsChinese() ? (100 - m_percentOff) / 10 : m_percentOff)};
    ZQUILangText::RefreshText();
}
