/*
 * Carries the phone's messages to the game and keeps how each service is to answer. A service
 * hands its messages to Answer, which applies the chosen fault and starts SendLater. After a wait
 * in real time, that passes them in order to the default receiver, a root node looked up by name.
 * The receiver, the answers and the counts of waiting deliveries share one PhoneState.
 */
#include "services/Phone.h"

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Scene.h"
#include "engine/time/Task.h"
#include "framework/core/Singletons.h"

#include <map>

namespace
{
struct PhoneState
{
    std::string receiver;
    std::map<Phone::Service, Phone::Answers> answers;
    std::map<Phone::Service, int> underWay;
};
PhoneState& GetPhoneState() { return Singletons::The<PhoneState>(); }

// The count covers only the wait. It drops before the first message goes out, so a receiver that
// asks IsAnswering no longer sees this answer.
Task<> SendLater(Phone::Service service, std::vector<Phone::Message> messages, double seconds)
{
    GetPhoneState().underWay[service]++;
    co_await Wait(Wait::Until::RealTime, seconds);
    GetPhoneState().underWay[service]--;
    for (const Phone::Message& message : messages)
    {
        if (message.onArrival) message.onArrival();
        Phone::SendMessage(message.method, message.text);
    }
}
} // namespace

void Phone::SendMessage(std::string_view node, std::string_view method, const std::string& text)
{
    const Node* receiver = Scene::Current().Root().Child(node);
    if (!receiver || !ComponentClass::Call(*receiver, method, text))
        Log::Warning("The native message " + std::string(method) + " has no receiver on " + std::string(node));
}

void Phone::SetCallbackObjectName(std::string node) { GetPhoneState().receiver = std::move(node); }
void Phone::SendMessage(std::string_view method, const std::string& text)
{
    Log::Info("Native message " + std::string(method));
    SendMessage(GetPhoneState().receiver, method, text);
}

void Phone::triggerVibrator() { Log::Debug("Vibration"); }

void Phone::SetAnswers(Service service, Answers how) { GetPhoneState().answers[service] = how; }
Phone::Answers Phone::HowAnswers(Service service) { return GetPhoneState().answers[service]; }
bool Phone::IsAnswering(Service service) { return GetPhoneState().underWay[service] > 0; }

// Fail goes out on time like Ok: the service words the refusal itself. With 0.2 seconds, Twice
// arrives at 0.2 and 0.7, and Late at 15.2. Silent skips onArrival too, and Twice runs it twice.
void Phone::Answer(Service service, std::vector<Message> messages, double seconds)
{
    constexpr double LateBy = 15, RepeatAfter = 0.5;
    const Answers how = HowAnswers(service);
    if (how == Answers::Silent) return;
    if (how == Answers::Twice) SendLater(service, messages, seconds + RepeatAfter);
    SendLater(service, std::move(messages), how == Answers::Late ? seconds + LateBy : seconds);
}

std::string Phone::Msg(const nlohmann::json& value) { return nlohmann::json{{"msg", value}}.dump(); }

std::string Phone::File(const std::string& name)
{
    const std::string file = Folders::Player("/phone/") + name;
    Files::MakeFolder(file.substr(0, file.rfind('/')));
    return file;
}

std::string Phone::LogFile(const std::string& name)
{
    const std::string file = File(name);
    return Files::IsLink(file) ? "" : file;
}

std::string Phone::Harmless(std::string json)
{
    for (std::size_t at = 0; (at = json.find_first_of("$`", at)) != json.npos; at++)
        json.replace(at, 1, json[at] == '$' ? "\\u0024" : "\\u0060");
    return json;
}
