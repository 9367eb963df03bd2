#pragma once

#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/system/Files.h"
#include "engine/tables/NamedEnum.h"

#include <nlohmann/json.hpp>

#include <string>
#include <string_view>
#include <vector>

// The phone that this machine plays. Its services are the classes beside this one; what they must remember lies in files
// below the player's folder, in phone/.
namespace Phone
{
// Answers come as a text for a node of the scene, which has a method for them.
void SendMessage(std::string_view node, std::string_view method, const std::string& text);

// The node that hears all that has no listener of its own.
void SetCallbackObjectName(std::string node);
void SendMessage(std::string_view method, const std::string& text);

// ---- how services answer, which whoever plays the world outside decides

NAMED_ENUM(Service, Purchase, Ads, Login, Save, Erase, Time, Consent, Code, Notifications, Achievements, Packs, Pages)
// A late one keeps the game waiting longer than it cares to. A silent one does its work, but nobody hears of it.
NAMED_ENUM(Answers, Ok, Fail, Late, Twice, Silent)

void SetAnswers(Service service, Answers how); // from now on
Answers HowAnswers(Service service);
inline bool Fails(Service service) { return HowAnswers(service) == Answers::Fail; }

struct Message
{
    std::string method;
    std::string text;
};
// One message after the other, a moment from now.
void Answer(Service service, std::vector<Message> messages, double seconds = 0.2);
// {"msg": …}, which is how most answers say it.
std::string Msg(const nlohmann::json& what);

// ---- what services remember

std::string File(const std::string& name); // with its folder made

template <class T>
T Recall(const std::string& name)
{
    const std::string file = File(name + ".json");
    try
    {
        if (Files::Exists(file)) return nlohmann::json::parse(Files::Read(file).value_or("")).template get<T>();
    }
    catch (const nlohmann::json::exception& error)
    {
        Log::Error(file + " starts anew: " + error.what());
    }
    return {};
}

template <class T>
void Remember(const std::string& name, const T& what)
{
    constexpr auto Replace = nlohmann::json::error_handler_t::replace;
    Files::Write(File(name + ".json"), nlohmann::json(what).dump(1, ' ', false, Replace));
}
} // namespace Phone
