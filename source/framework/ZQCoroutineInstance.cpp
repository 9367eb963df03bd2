/*
 * Static calls go to one shared component, whose coroutines wait for the given seconds or the end
 * of the frame and then run the callback.
 */
#include "framework/ZQCoroutineInstance.h"

#include "engine/scene/Node.h"

ZQCoroutineInstance& ZQCoroutineInstance::Instance()
{
    // The Ref is empty again once its node is destroyed, so the next call makes a new one.
    if (!_instance) _instance = &Node::New("__ZQCoroutineInstance__").Add<ZQCoroutineInstance>();
    return *_instance;
}

void ZQCoroutineInstance::Delay(float seconds, Action<> completed) { Instance().OnDelay(seconds, completed); }
void ZQCoroutineInstance::DelayFrame(Action<> completed) { Instance().OnFrameDelay(completed); }

Task<> ZQCoroutineInstance::OnStartCoroutine(Task<> routine)
{
    routine.BelongTo(Instance());
    return routine;
}

Task<> ZQCoroutineInstance::OnDelay(float seconds, Action<> completed)
{
    co_await Seconds(seconds);
    completed();
}

Task<> ZQCoroutineInstance::OnFrameDelay(Action<> completed)
{
    co_await EndOfFrame();
    completed();
}
