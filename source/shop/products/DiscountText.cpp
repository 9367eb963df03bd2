/*
 * Keeps a product's discount and hands its figure to the language text as an argument.
 */
#include "shop/products/DiscountText.h"

#include "shop/products/ShopDataConfig.h"

REGISTER_COMPONENT(DiscountText);

void DiscountText::Show(const ShopDataConfig& product)
{
    m_percentOff = product.discount;
    RefreshText();
}

void DiscountText::RefreshText()
{
    // Made anew at each refresh, because the figure depends on the language.
    text_args = {ShopDataConfig::DiscountFigure(m_percentOff)};
    ZQUILangText::RefreshText();
}
