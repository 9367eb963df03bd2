#pragma once

#include "events/passes/golden_ticket/popups/PassPopup.h"

// Introduces the month's pass. From then on, levels bring score.
class GoldenTicketPopup final : public PassPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_GoldenTicket/map/Prefab/1001/GoldenTicket.prefab";

    static PopupDataConfig* SampleRow() { return RowNamed("GoldenTicket"); }

    void Bind(Binder& b) override;

private:
    void OnDataAssigned() override;
    void OnPlay();
};
