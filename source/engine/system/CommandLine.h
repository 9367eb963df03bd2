#pragma once

#include <functional>
#include <optional>
#include <span>
#include <string>
#include <vector>

// The command line of a program: "--data DIR" or "--data=DIR". `--help` and `--version` are always understood.
class CommandLine
{
public:
    struct Option
    {
        std::string name;  // "--data"; empty for the argument that stands alone
        std::string value; // what the help calls it; empty for a switch
        std::string help;
        std::function<bool(const std::string&)> set; // false: this can't be the value
    };

    CommandLine(std::string program, std::string about, std::vector<Option> options);

    // Returns the exit status if the program has nothing more to do: it was asked for help, or asked wrongly.
    std::optional<int> Read(std::span<const char* const> arguments) const;

private:
    void PrintHelp() const;
    void PrintVersion() const;
    int Complain(const std::string& fault) const;

    const std::string m_program, m_about;
    const std::vector<Option> m_options;
};
