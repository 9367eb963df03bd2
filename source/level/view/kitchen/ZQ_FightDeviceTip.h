#pragma once

#include "engine/scene/ComponentClass.h"

// Points at a device for a player who doesn't know what to do next: a hand that comes after a moment and goes by itself, or
// with the next tap.
class ZQ_FightDeviceTip final : public Component
{
public:
    static void Describe(Description<ZQ_FightDeviceTip>& is);

    // In the running level.
    static void OnShowTip(const Node& target);
    static void OnHideTipIM();

    void Enabled() override { _GameFightAITip = this; }
    void Update() override;

private:
    void ShowTip(const Node& target);
    void ShowTipOnUI();
    void HideTip();

    enum class DeviceTipState { None, DelayedShow, Showing };

    static Ref<ZQ_FightDeviceTip> _GameFightAITip;

    Ref<Node> m_FightTipHand;
    Vec2 m_ShowTipPos;
    DeviceTipState state = DeviceTipState::None;
    double stateTick = 0; // real time at which this state ends
};
