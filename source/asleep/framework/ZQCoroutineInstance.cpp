#include "asleep/framework/ZQCoroutineInstance.h"

#include "engine/scene/Node.h"
#include "engine/system/Http.h"
#include "framework/core/ZQDebug.h"

ZQCoroutineInstance& ZQCoroutineInstance::Instance()
{
    if (!_instance) _instance = &Node::New("__ZQCoroutineInstance__").Add<ZQCoroutineInstance>();
    return *_instance;
}

void ZQCoroutineInstance::Delay(float seconds, Action<> completed) { Instance().OnDelay(seconds, completed); }
void ZQCoroutineInstance::DelayFrame(Action<> completed) { Instance().OnFrameDelay(completed); }
void ZQCoroutineInstance::HttpRequestGet(std::string url, Action<const std::string&> success, Action<> failed)
{
    Instance().OnHttpRequestGet(std::move(url), success, failed);
}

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

Task<> ZQCoroutineInstance::OnHttpRequestGet(std::string url, Action<const std::string&> success, Action<> failed)
{
    const Http::Answer answer = co_await Http::Get(std::move(url));
    const auto fail = [&](const char* prefix) {
        ZQDebug::LogError(prefix + answer.error);
        failed();
    };
    switch (answer.failure)
    {
    case Http::Failure::None: success(answer.body); break;
    case Http::Failure::Connection: fail("ConnectionError: "); break;
    case Http::Failure::Protocol: fail("ProtocolError: "); break;
    case Http::Failure::Data: fail("DataProcessingError: "); break;
    }
}
