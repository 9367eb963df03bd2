#pragma once

#include "shop/page/items/ShopBaseItem.h"

class ZQUILangText;

// The pass's card in the shop. It leads to the dialog that sells both passes.
class ShopGoldenTicketItem final : public ShopBaseItem
{
public:
    void Bind(Binder& b) override;

private:
    void UpdateComponents() override;
    void OnBuy();

    Ref<ZQUILangText> m_productNameText;
};
