#pragma once

#include "shop/page/items/ShopBaseItem.h"

class ZQUILangText;

// Opens the lucky wheel, and tells whether its next spin is free.
class ShopLuckyWheelItem final : public ShopBaseItem
{
public:
    void Bind(Binder& b) override;

private:
    void UpdateComponents() override;
    void OnSpinBtnClicked();

    Ref<ZQUILangText> m_btnText;
    Ref<Node> m_redDot;
};
