#pragma once

#include "events/treasure/hunt/TreasureHuntRewardConfig.h"
#include "popups/rewards/ZQRewardItem.h"

// A cell for what a box of the hunt has held: a gift box, or the first thing of the row's reward.
class TreasureHuntRewardItem final : public ZQRewardItem
{
public:
    static std::string GiftBoxSprite(const std::string& boxId);
    // A new cell at the row's end. It lies in a place that keeps its width while the cell grows.
    static TreasureHuntRewardItem& AddTo(Node& row, const Node& original, const TreasureHuntRewardConfig& reward);

    void Show(const TreasureHuntRewardConfig& row);
    void UpdateGiftBoxItem(const std::string& boxId);
    void SetCanvasGroupAlpha(float alpha);
    Task<> TriggerScale(); // a pulse

protected:
    void AssignNodes() override;
};
