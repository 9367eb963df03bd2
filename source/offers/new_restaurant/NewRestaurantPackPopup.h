#pragma once

#include "offers/pack/PackPopup.h"

// Sells the opening pack of the kitchen that the player has reached.
class NewRestaurantPackPopup final : public PackPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/NewRestaurantPack.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed("NewRestaurantPack"); }
    static void ShowPopup();

    void Bind(Binder& b) override;

private:
    void OnDataAssigned() override;

    Ref<PackOffer> m_offer;
    Ref<Node> m_bgCn, m_bgEn; // its frame in China, and elsewhere
};
