#pragma once

#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/system/Files.h"
#include "engine/tables/NamedEnum.h"

#include <nlohmann/json.hpp>

#include <functional>
#include <string>
#include <string_view>
#include <vector>

// The simulated phone: message delivery, fault injection and storage for the service classes in this folder. Their state is
// kept in files under phone/ in the player's folder.
namespace Phone
{
// Calls the method of that name on the components of a root node. The text is never logged: it may hold an account id, an
// order id or a redeem code.
void SendMessage(std::string_view node, std::string_view method, const std::string& text);

// The default receiver of messages.
void SetCallbackObjectName(std::string node);
void SendMessage(std::string_view method, const std::string& text);

void triggerVibrator(); // the default pattern

// ---- how services answer; tests and the headless driver set it

NAMED_ENUM(Service, Purchase, Ads, Login, Save, Erase, Time, Consent, Code, Notifications, Achievements, Packs, Pages,
           Album)
// Late is later than the game's time-outs. Silent does the work, but sends no answer.
NAMED_ENUM(Answers, Ok, Fail, Late, Twice, Silent)

void SetAnswers(Service service, Answers how); // from now on
Answers HowAnswers(Service service);
inline bool Fails(Service service) { return HowAnswers(service) == Answers::Fail; }
bool IsAnswering(Service service); // an answer of it is under way

struct Message
{
    std::string method;
    std::string text;
    std::function<void()> onArrival = {}; // runs just before the game gets it
};
// Sends the messages in order after a delay in real time, subject to SetAnswers.
void Answer(Service service, std::vector<Message> messages, double seconds = 0.2);
// {"msg": …}, the form of most answers.
std::string Msg(const nlohmann::json& value);

// ---- persistent state

std::string File(const std::string& name); // a path under phone/; creates its folder
// For a file that is written line by line. None for a link: in a save from elsewhere it may lead to any file.
std::string LogFile(const std::string& name);

template <class T>
T LoadFile(const std::string& file)
{
    try
    {
        if (const auto text = Files::ReadIfThere(file)) return nlohmann::json::parse(*text).template get<T>();
    }
    catch (const nlohmann::json::exception&)
    {
        Log::Error(file + " is damaged, and is reset"); // the exception's text would quote the content
    }
    return {};
}

template <class T>
T LoadState(const std::string& name)
{
    return LoadFile<T>(File(name + ".json"));
}

// The same JSON, with $ and ` as numbers. In a save from elsewhere, a link may lead the file to where a shell runs its lines.
std::string Harmless(std::string json);

template <class T>
std::string TextOf(const T& state)
{
    constexpr int OneLine = -1; // alone on a line, a text would be a command
    return Harmless(nlohmann::json(state).dump(OneLine, ' ', false, nlohmann::json::error_handler_t::replace));
}

template <class T>
bool SaveState(const std::string& name, const T& state)
{
    return Files::Write(File(name + ".json"), TextOf(state));
}

// Also on a full disk, where the text takes the place of the old one.
template <class T>
bool UpdateState(const std::string& name, const T& state)
{
    return SaveState(name, state) || Files::WriteOver(File(name + ".json"), TextOf(state));
}
} // namespace Phone
