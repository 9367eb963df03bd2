/*
 * Declares a dialog that adds paging to PackPopup, which it extends through Bind, OnStart and
 * OnBought.
 */
#pragma once

#include "offers/pack/PackPopup.h"
#include "presentation/input/GlobalEventInterrupter.h"

class ZQScrollPageView;

// Sells the treasure hunt's tickets, on two pages.
class TreasureHuntPackPopup final : public PackPopup
{
public:
    // A fixed edition, matching SampleRow; Show builds its path from the activity's name instead.
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_TreasureHunt/Prefab/TreasureHunt_Magician/PackPopup.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed("TreasureHunt_MagicianPack"); }

    static Task<> SetStage();

    static Task<> Show(std::string activityName);

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    const char* PageName() const override { return "TreasureHuntPackPopup"; }
    void OnBought(const ShopDataConfig& product) override;
    void TurnTo(int page);
    void OnPageChanged(int page);

    // Holds a value only while an arrow's page move runs; TurnTo fills it and the move's callback
    // empties it.
    std::optional<InputBlock> m_turning; // until the page has arrived
    Ref<ZQScrollPageView> m_PageView;
    Ref<Node> _btnLeft, _btnRight, _dotLeft, _dotRight;
};
