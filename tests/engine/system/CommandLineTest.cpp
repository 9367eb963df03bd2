/*
 * Feeds argument lists to a parser whose options write down what they are given. A result pairs
 * the exit status with those notes, and an empty status means that the program may go on.
 */
#include "engine/system/CommandLine.h"

#include <gtest/gtest.h>

namespace
{
using Arguments = std::vector<const char*>;

struct Outcome
{
    std::optional<int> status;
    std::string read; // what the options were set to

    bool operator==(const Outcome&) const = default;
};

Outcome Read(const Arguments& arguments)
{
    Outcome outcome;
    const auto note = [&](const char* name) {
        // The comma operator records the value first and then returns whether the option accepts
        // it.
        return
            [&outcome, name](const std::string& value) { return outcome.read += name + value + ";", value != "bad"; };
    };
    const CommandLine line("test", "", {{"--data", "DIR", "", note("data ")}, {"--check", "", "", note("check")}});
    outcome.status = line.Read(arguments);
    return outcome;
}

TEST(CommandLine, SetsWhatIsKnownAndRefusesTheRest)
{
    // A malformed line sets nothing: "--data a --wrong" leaves no note of the a. A value that the
    // option itself refuses is noticed later, so "data bad;" is noted, but --check after it is not
    // reached.
    const std::pair<Arguments, Outcome> cases[] = {
        {{}, {}},
        {{"--data", "a b", "--check"}, {{}, "data a b;check;"}},
        {{"--data=a=b"}, {{}, "data a=b;"}},
        {{"--data", "--check"}, {{}, "data --check;"}},
        {{"--help"}, {0}},
        {{"--check", "--version", "--wrong"}, {0}},
        {{"--data", "a", "--wrong"}, {2}},
        {{"--data"}, {2}},
        {{"--data", "bad", "--check"}, {2, "data bad;"}},
        {{"--check=yes"}, {2}},
        {{"--dat", "a"}, {2}},
        {{"-x"}, {2}},
        {{"folder"}, {2}},
        {{""}, {2}},
    };
    for (const auto& [arguments, outcome] : cases)
        EXPECT_EQ(Read(arguments), outcome) << testing::PrintToString(arguments);
}

TEST(CommandLine, TakesAnArgumentThatStandsAlone)
{
    std::string story;
    // The option with an empty name takes the argument without dashes, and an equals sign in that
    // isn't split.
    const CommandLine line("test", "",
                           {{"", "STORY", "", [&](const std::string& value) { return story = value, true; }}});
    EXPECT_EQ(line.Read(Arguments{"a=b.txt"}), std::nullopt);
    EXPECT_EQ(story, "a=b.txt");
}
} // namespace
