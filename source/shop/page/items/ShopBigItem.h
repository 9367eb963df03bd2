#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "shop/page/items/ShopItem.h"

// A bundle: a product with a name and props, which may be on offer for a limited time.
class ShopBigItem final : public ShopItem
{
public:
    // Set by the shop, before SetData.
    Ref<Node> PropsItemPrefab; // has a ZQRewardItem
    Action<> onExpired;

    void Bind(Binder& b) override;

private:
    void UpdateComponents() override;
    void UpdateTime();
    void LoadProps();

    Ref<ZQUILangText> m_productNameText, m_countDownTimeText;
    Ref<Node> m_countDownContainer, m_propsContainer;
    Ref<Animator> m_face;
    Countdown m_timerId;
};
