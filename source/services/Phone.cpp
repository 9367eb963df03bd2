#include "services/Phone.h"

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Scene.h"
#include "engine/time/Task.h"
#include "framework/core/Singletons.h"

#include <map>

namespace
{
struct State
{
    std::string listener;
    std::map<Phone::Service, Phone::Answers> answers;
};
State& The() { return Singletons::The<State>(); }

Task<> SendLater(std::vector<Phone::Message> messages, double seconds)
{
    co_await Wait(Wait::Until::RealTime, seconds);
    for (const Phone::Message& message : messages) Phone::SendMessage(message.method, message.text);
}
} // namespace

void Phone::SendMessage(std::string_view node, std::string_view method, const std::string& text)
{
    const Node* listener = Scene::Current().Root().Child(node);
    if (!listener || !ComponentClass::Call(*listener, method, text))
        Log::Warning("Nobody hears the phone's " + std::string(method) + " for " + std::string(node));
}

void Phone::SetCallbackObjectName(std::string node) { The().listener = std::move(node); }
void Phone::SendMessage(std::string_view method, const std::string& text)
{
    constexpr std::size_t Enough = 200;
    Log::Info(std::string(method) + " " + (text.size() < Enough ? text : text.substr(0, Enough) + " …"));
    SendMessage(The().listener, method, text);
}

void Phone::SetAnswers(Service service, Answers how) { The().answers[service] = how; }
Phone::Answers Phone::HowAnswers(Service service) { return The().answers[service]; }

void Phone::Answer(Service service, std::vector<Message> messages, double seconds)
{
    constexpr double Late = 15, Again = 0.5;
    const Answers how = HowAnswers(service);
    if (how == Answers::Silent) return;
    if (how == Answers::Twice) SendLater(messages, seconds + Again);
    SendLater(std::move(messages), how == Answers::Late ? seconds + Late : seconds);
}

std::string Phone::Msg(const nlohmann::json& what) { return nlohmann::json{{"msg", what}}.dump(); }

std::string Phone::File(const std::string& name)
{
    const std::string file = Folders::Player("/phone/") + name;
    Files::MakeFolder(file.substr(0, file.rfind('/')));
    return file;
}
