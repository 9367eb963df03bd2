#pragma once

#include "engine/base/PlugList.h"

#include <nlohmann/json.hpp>

#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

// One line of a story, as the command that runs it sees it: the arguments after the command's name, and the answer.
class DriverLine
{
public:
    using Json = nlohmann::ordered_json;

    // The game isn't as the line expects.
    struct Failure : std::runtime_error
    {
        using runtime_error::runtime_error;
    };
    // The line itself is wrong. Unlike a failure, this never counts as the "no" of an `if`.
    struct Mistake : std::runtime_error
    {
        using runtime_error::runtime_error;
    };
    [[noreturn]] static void Fail(const std::string& why) { throw Failure(why); }

    explicit DriverLine(std::vector<std::string> arguments) : m_arguments(std::move(arguments)) {}

    bool Has(std::size_t i) const { return i < m_arguments.size(); }
    const std::string& operator[](std::size_t i) const;
    double Number(std::size_t i) const;
    int Int(std::size_t i) const { return static_cast<int>(Number(i)); }
    // Whether the object has every `member=value` that the arguments from `first` on name.
    bool Matches(const Json& object, std::size_t first) const;

    std::vector<Json> printed;    // one line of output each, before the answer
    Json answer = {{"ok", true}}; // a command may add members; `let` keeps the one named "value"

private:
    std::vector<std::string> m_arguments;
};

// A command of the headless driver (tools/remote/README.md). A feature adds its own from its folder:
//
//     PLUG_IN(Schedule) { driverCommands.Add("see schedule", {"[ID]", SeeSchedule}); }
//
// A name has one word or two; where both match a line, the longer name wins.
struct DriverCommand
{
    std::string_view usage; // a word for each argument: "[OPTIONAL]", and "[MANY...]" at the end
    void (*run)(DriverLine&);
};
inline PlugList<DriverCommand> driverCommands;
