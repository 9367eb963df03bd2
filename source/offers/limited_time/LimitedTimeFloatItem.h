#pragma once

#include "offers/pack/PackFloatItem.h"

// Counts down the offer that runs now, not the row.
class LimitedTimeFloatItem final : public PackFloatItem
{
public:
    void Bind(Binder& b) override;
    void UpdateItem(PopupDataConfig& config) override;
    void OnButtonClicked() override;

private:
    const ShopDataConfig* ReducedProduct() override;

    Ref<Node> m_titleInChina, m_title;
};
