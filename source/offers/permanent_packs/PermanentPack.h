#pragma once

#include "offers/pack/PackPopup.h"

class ZQScrollPageView;

// Pages through the permanent packs on offer. Each has a page of its own, from the template that its row names.
class PermanentPack final : public PackPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/PermanentPack.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed("PermanentPack"); }

    void Bind(Binder& b) override;
    void OnShow() override;
    void OnUpdateDialog(float seconds) override;

private:
    const char* PageName() const override { return "PermanentPack"; }
    void OnDataAssigned() override;
    void UpdateView();
    void OnBought(const ShopDataConfig& product) override;

    Ref<ZQScrollPageView> m_PageView;
    Ref<Node> m_clock;
    Vec2 m_clockAt; // while the pages rest
};
