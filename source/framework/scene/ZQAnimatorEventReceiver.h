#pragma once

#include "engine/animation/Animator.h"

// Runs one callback when a clip ends. ZQAnimatorExt::Play adds it to the animator's node on demand.
class ZQAnimatorEventReceiver final : public Component
{
public:
    static constexpr std::string_view EventFunction = "OnAnimationEventTriggered";
    static void Describe(Description<ZQAnimatorEventReceiver>& is);

    static void BindAnimationCompletedEvent(Animator& animator, std::string_view animationName, Action<> complete);
    // Replaces the earlier callback, and ALL events of the clip by the end event.
    void SetAnimationCompletedEvent(Animator& animator, std::string_view animationName, Action<> complete);

    // An end event names its clip; that of another clip than the awaited one is ignored.
    void OnAnimationEventTriggered(const std::string& clipName);

    bool Enable = false; // armed: the next end event runs the callback
    Action<> EventDelegate;

private:
    Task<> TriggerNextFrame(std::string clipName);

    std::string m_clipName;
};
