#pragma once

#include "engine/scene/ComponentClass.h"

// The idle hint: a hand that points at a device after a short delay, and hides after a while or on the next tap.
class ZQ_FightDeviceTip final : public Component
{
public:
    static void Describe(Description<ZQ_FightDeviceTip>& is);

    // These act on the hint of the running level.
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
    double nextTick = 0;  // and of the next check
};
