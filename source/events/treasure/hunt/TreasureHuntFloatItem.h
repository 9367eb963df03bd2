#pragma once

#include "config/Enum_CD2_1_Guide_gt.h"
#include "map/floats/FloatItem.h"

// The hunt's icon at the map's edge. Its dot shows that the player has a ticket. A tap goes on with a run, or opens the popup.
class TreasureHuntFloatItem final : public FloatItem
{
public:
    void Created() override;
    void UpdateItem(PopupDataConfig& config) override;
    void OnButtonClicked() override;
    bool NeedGuide() override;
    Task<> ShowGuide() override
    {
        return Teach(Enum_CD2_1_Guide_gt::TreasureHuntIcon, Enum_CD2_1_Guide_gt::TreasureHuntChest);
    }

private:
    void OnTimerUpdate() override { UpdateReddot(); } // purchases and rewards don't go through the hunt
    void UpdateReddot();
};
