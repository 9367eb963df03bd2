#pragma once

#include "config/Enum_CD2_1_Guide_gt.h"
#include "map/floats/FloatItem.h"

// The daily tasks' icon at the map's edge. It marks tasks that the player hasn't seen, among them a new day's, which are only
// drawn when their page is opened.
class DailyTaskFloatItem final : public FloatItem
{
public:
    void UpdateReddot() const;
    using FloatItem::GetRedDotPosition;

    void UpdateItem(PopupDataConfig& config) override;
    void OnTimerUpdate() override { UpdateReddot(); } // at midnight
    bool NeedGuide() override;
    Task<> ShowGuide() override
    {
        return Teach(Enum_CD2_1_Guide_gt::DailyTaskIcon, Enum_CD2_1_Guide_gt::DailyTaskScores);
    }

    void Bind(Binder& b) override;
    void Created() override;
    void Destroyed() override;

private:
    void OnTaskStatusChanged(int, bool) { UpdateReddot(); }

    Ref<Node> m_finishText;
};
