#pragma once

#include "offers/pack/PackPopup.h"

// Two packs for new players, side by side. Each can be bought once, and the offer ends with the second.
class StarterPackPopup final : public PackPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/StarterPack.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed("StarterPack"); }
    static bool AreBothBought();

    void Bind(Binder& b) override;

private:
    void OnDataAssigned() override;
    void UpdateView();
    void OnBought(const ShopDataConfig& product) override;

    Ref<PackOffer> m_left, m_right;
};
