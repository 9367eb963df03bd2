#pragma once

#include "map/floats/FloatItem.h"

// The daily tasks' icon at the map's edge. It marks boxes that can be opened, and tasks that the player hasn't seen.
class DailyTaskFloatItem final : public FloatItem
{
public:
    void UpdateReddot() const;
    using FloatItem::MarkPosition;

    void UpdateItem(PopupDataConfig& config) override;
    bool NeedGuide() override;
    Task<> ShowGuide() override;

    void Bind(Binder& b) override;
    void Created() override;
    void Destroyed() override;

private:
    void OnTaskStatusChanged(int, bool) { UpdateReddot(); }

    Ref<Node> m_finishText;
};
