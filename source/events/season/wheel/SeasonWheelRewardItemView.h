#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class CanvasGroup;
class ZQRewardItem;
struct SeasonWheelConfig;

// A slot of the season's wheel: its prize, or the ball that raises the wheel's level. A won one is veiled.
class SeasonWheelRewardItemView final : public Component, public ZQUIObject
{
public:
    void SetData(const SeasonWheelConfig& slot);
    void UpdateView();
    void KeepTickUpright(float wheelRotation);
    const SeasonWheelConfig* Data() const { return m_prize; }
    Task<> ShowLight(); // ends with the light's animation
    void RemoveLight();
    Node& GetLevelUpBallNode() const { return *m_ball; }

    void Bind(Binder& b) override;

private:
    const SeasonWheelConfig* m_prize = nullptr;
    Ref<ZQRewardItem> m_item;
    Ref<Node> m_ball, m_mask;
    Ref<CanvasGroup> m_content;
    Ref<Animator> m_light;
};
