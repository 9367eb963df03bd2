#pragma once

#include "ui/language/ZQUILangText.h"

struct ShopDataConfig;

// How much a product is reduced: the percent off; in Chinese the tenths of the price that are left to pay.
class DiscountText final : public ZQUILangText
{
public:
    static void Describe(Description<DiscountText>& is) { is.Also<ZQUILangText>(); }

    void Show(const ShopDataConfig& product);
    void RefreshText() override;

private:
    double m_percentOff = 0;
};
