#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Component.h"
#include "engine/time/Task.h"

// Calls back later, for code that has no node of its own. It lives with the scene: what still waits when another scene
// comes is never called.
class ZQCoroutineInstance final : public Component
{
public:
    static void Delay(float seconds, Action<> completed); // in game time
    static void DelayFrame(Action<> completed);           // when this frame has been drawn

    // The routine ends with the scene, or when the caller ends it.
    static Task<> OnStartCoroutine(Task<> routine);

    static ZQCoroutineInstance& Instance();

private:
    Task<> OnDelay(float seconds, Action<> completed);
    Task<> OnFrameDelay(Action<> completed);

    static inline Ref<ZQCoroutineInstance> _instance;
};
