#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Component.h"
#include "engine/time/Task.h"

#include <string>

// Calls back later, for code that has no node of its own. It lives with the scene: what still waits when another scene
// comes is never called.
class ZQCoroutineInstance final : public Component
{
public:
    static void Delay(float seconds, Action<> completed); // in game time
    static void DelayFrame(Action<> completed);           // when this frame has been drawn

    // Gets what lies at this address as text. Why it failed stands in the log.
    static void HttpRequestGet(std::string url, Action<const std::string&> success, Action<> failed);

    // The routine ends with the scene, or when the caller ends it.
    static Task<> OnStartCoroutine(Task<> routine);

    static ZQCoroutineInstance& Instance();

private:
    Task<> OnDelay(float seconds, Action<> completed);
    Task<> OnFrameDelay(Action<> completed);
    Task<> OnHttpRequestGet(std::string url, Action<const std::string&> success, Action<> failed);

    static inline Ref<ZQCoroutineInstance> _instance;
};
