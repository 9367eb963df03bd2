#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"

// Receives the animation events of the goal panel, and plays its closing clip once.
class ZQ_FightTargetBarAni final : public Component
{
public:
    static void Describe(Description<ZQ_FightTargetBarAni>& is);

    void SetAnimationCompletedCallback(Action<> callback) { m_AnimationCompletedCallback = std::move(callback); }
    void Out(); // ignored until the opening clip allows it

    // ---- animation events

    void OnEnableCloseButtonEvent() { m_EnableBtn = true; }
    void OnAnimationInCompleted() { Out(); }
    void OnAnimationOutCompleted() { std::exchange(m_AnimationCompletedCallback, {})(); }

private:
    bool m_EnableBtn = false, m_AniOut = false;
    Action<> m_AnimationCompletedCallback;
};
