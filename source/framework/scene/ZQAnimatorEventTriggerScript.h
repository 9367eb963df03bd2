#pragma once

#include "engine/animation/Animator.h"

#include <map>

// Receives the end events that the awaitable forms of ZQAnimatorExt place on clips. Added on demand.
class ZQAnimatorEventTriggerScript final : public Component
{
public:
    static constexpr std::string_view EventFunction = "OnAnimationEventTriggerScript";
    static void Describe(Description<ZQAnimatorEventTriggerScript>& is);

    // Completes the next time this clip's end event arrives, for all who wait for it.
    Completion<bool> NextEndOf(const std::string& clipName) { return m_pending[clipName]; }
    void OnAnimationEventTriggerScript(const std::string& clipName);

    Action<> EventDelegate; // runs at every end event

private:
    std::map<std::string, Completion<bool>> m_pending;
};
