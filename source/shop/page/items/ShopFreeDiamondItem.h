#pragma once

#include "shop/page/items/ShopBaseItem.h"

// Starts the ad for free diamonds. The shop pays them, because this item may be gone by then.
class ShopFreeDiamondItem final : public ShopBaseItem
{
public:
    void Bind(Binder& b) override;
    void Started() override;

private:
    void OnAdBtnClicked();
};
