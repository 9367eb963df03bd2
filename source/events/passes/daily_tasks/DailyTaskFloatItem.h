#pragma once

#include "map/floats/FloatItem.h"

// The daily tasks' icon at the map's edge. Its dot marks tasks that the player hasn't seen.
class DailyTaskFloatItem final : public FloatItem
{
public:
    void UpdateReddot() const;
    Vec2 GetRedDotPosition() const { return m_redDot->Position().xy(); }

    void UpdateItem(PopupDataConfig& config) override;
    bool NeedGuide() override;
    Task<> ShowGuide() override;

    void Bind(Binder& b) override;
    void Created() override;
    void Destroyed() override;

private:
    void OnTaskStatusChanged(int, bool) { UpdateReddot(); }

    Ref<Node> m_redDot, m_finishText;
};
