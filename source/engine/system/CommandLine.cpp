/*
 * Matches arguments against a table of options and hands each value to its option's setter. Read
 * works in two passes: the first only parses and collects, the second runs the setters in the
 * order given. A request for help, a request for the version or a complaint ends it with an exit
 * status; an empty result tells the program to go on.
 */
#include "engine/system/CommandLine.h"

#include "engine/system/Device.h"

#include <cstdio>
#include <cstdlib>
#include <utility>

CommandLine::CommandLine(std::string program, std::string about, std::vector<Option> options)
    : m_program(std::move(program)), m_about(std::move(about)), m_options(std::move(options))
{
}

std::optional<int> CommandLine::Read(std::span<const char* const> arguments) const
{
    // Set when all is understood: `--data DIR --help` makes no DIR.
    std::vector<std::pair<const Option*, std::string>> given;
    for (std::size_t i = 0; i < arguments.size(); i++)
    {
        const std::string argument = arguments[i];
        const bool isOption = argument.starts_with("-");
        const std::size_t equals = isOption ? argument.find('=') : argument.npos;
        // An argument without a leading dash gets the empty name, and so finds the option declared
        // with an empty name, if there is one. In "--data=DIR" the '=' is at 6, which leaves
        // "--data".
        const std::string name = isOption ? argument.substr(0, equals) : "";
        if (argument == "--help") return PrintHelp(), EXIT_SUCCESS;
        if (argument == "--version") return PrintVersion(), EXIT_SUCCESS;

        const auto option = std::ranges::find(m_options, name, &Option::name);
        if (option == m_options.end()) return Complain("I don't know " + argument);
        const bool needsValue = isOption && !option->value.empty();
        std::string value = isOption ? "" : argument;
        if (equals != argument.npos && !needsValue) return Complain(name + " takes no value");
        // "--data DIR" takes the next argument whatever it looks like, even with a leading dash.
        // The `++i` also keeps the loop from parsing that value as an option.
        if (equals != argument.npos)
            value = argument.substr(equals + 1);
        else if (needsValue && ++i == arguments.size())
            return Complain(name + " needs " + option->value);
        else if (needsValue)
            value = arguments[i];
        // The pointer stays valid because m_options is const.
        given.emplace_back(&*option, value);
    }
    // A refused value stops here, but the setters before it have already taken effect.
    for (const auto& [option, value] : given)
        if (!option->set(value))
            return Complain(option->name + (option->name.empty() ? "" : " ") + value + " is no " + option->value);
    return std::nullopt;
}

void CommandLine::PrintHelp() const
{
    std::printf("%s: %s\n\n", m_program.c_str(), m_about.c_str());
    const auto print = [](const std::string& option, const std::string& help) {
        std::printf("  %-20s %s\n", option.c_str(), help.c_str());
    };
    for (const Option& option : m_options)
        print(option.name + (option.name.empty() || option.value.empty() ? "" : " ") + option.value, option.help);
    print("--help", "shows this");
    print("--version", "shows the version");
}

void CommandLine::PrintVersion() const { std::printf("%s %s\n", m_program.c_str(), Device::AppVersion().c_str()); }

int CommandLine::Complain(const std::string& fault) const
{
    constexpr int WrongUse = 2;
    std::fprintf(stderr, "%s: %s. See %s --help\n", m_program.c_str(), fault.c_str(), m_program.c_str());
    return WrongUse;
}
