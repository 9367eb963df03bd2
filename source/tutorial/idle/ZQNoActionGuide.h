#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

class Animator;

// A tapping hand that appears on a button when the player has done nothing for five seconds, and blinks until the next touch.
// For an event's map; it stays away while a dialog is open.
//
//     <use template="Assets/Duviriz/Guide/idle_hand.prefab" ZQNoActionGuide.target="Scene/btn_start"/>
class ZQNoActionGuide final : public Component
{
public:
    static void Describe(Description<ZQNoActionGuide>& is);

    void Update() override;

private:
    static constexpr float NoActionGuideDuration = 5, GuideHandStatusUpdateDuration = 2;

    static bool IsPlayerBusy();
    Task<> DelayInvokeGuide();
    void PlaceHand() const;
    void UpdateGuideHandStatus(bool isShown);

    Ref<Node> m_target, _guideHand;
    Task<> DelayActionEnumerator; // from the last touch until it appears
    bool IsGuideEnable = false;   // it blinks
    float Ticks = 0;              // since it last appeared or vanished
};
