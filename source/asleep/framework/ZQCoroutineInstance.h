#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Component.h"
#include "engine/time/Task.h"

#include <string>

// Runs delayed callbacks and coroutines for code that has no node of its own. It lives with the scene: callbacks still
// pending at a scene change are dropped.
class ZQCoroutineInstance final : public Component
{
public:
    static void Delay(float seconds, Action<> completed); // in game time
    static void DelayFrame(Action<> completed);           // after this frame is drawn

    // An HTTP GET whose response is passed on as text. The cause of a failure is logged.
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
