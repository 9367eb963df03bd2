/*
 * Turns the answer to one question, whether the next spin is free, into the button's text and the
 * red dot, and opens the wheel on a click.
 */
#include "shop/page/items/ShopLuckyWheelItem.h"

#include "shop/page/ShopHooks.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ShopLuckyWheelItem);

void ShopLuckyWheelItem::Bind(Binder& b)
{
    ShopBaseItem::Bind(b);
    b.Button("btn_spin", this, &ShopLuckyWheelItem::OnSpinBtnClicked);
    b.Node("btn_spin/text", m_btnText);
    b.Node("reddot", m_redDot);
}

void ShopLuckyWheelItem::UpdateComponents()
{
    constexpr int Free = 9100072, Spin = 9100106;
    // Asked once, so that the text and the dot cannot disagree.
    const bool isFree = ShopHooks::isWheelSpinFree();
    m_btnText->OnSetLanCfgId(isFree ? Free : Spin);
    m_redDot->SetActive(isFree);
}

void ShopLuckyWheelItem::OnSpinBtnClicked() { ShopHooks::showLuckyWheel(ItemStatusChangeDelegate); }
