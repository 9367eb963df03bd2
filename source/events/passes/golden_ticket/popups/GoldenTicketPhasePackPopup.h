/*
 * Declares the popup that lists paid rewards and closes itself once the pass is bought.
 */
#pragma once

#include "events/passes/golden_ticket/popups/PassPopup.h"

// Shows a player without the pass what its track would have brought so far.
class GoldenTicketPhasePackPopup final : public PassPopup
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_GoldenTicket/map/Prefab/1001/GoldenTicketPhasePack.prefab";
    // Serves both as the month's asset name and as the name of the config row, so both must match
    // it.
    static constexpr const char* ResourceName = "GoldenTicketPhasePack";
    static Task<> ShowPhasePack(Action<> completeCallback);

    static PopupDataConfig* SampleRow() { return RowNamed(ResourceName); }
    static Task<> SetStage();

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;
    void OnShowed() override;

private:
    void CloseIfBought();

    Ref<Node> m_awardContent, m_awardItemPrefab;
};
