// The headless driver: the game without a window, played by lines of text. README.md in this folder lists them.

#include "StoryPlayer.h"
#include "engine/base/Folders.h"
#include "engine/base/PlugNames.h"
#include "engine/system/CommandLine.h"
#include "engine/system/Files.h"
#include "engine/system/OpenFile.h"
#include "engine/tables/TableCheck.h"
#include "engine/time/DateTime.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>

namespace
{
// Faults that would only show as something missing, or out of order, in the game.
int CheckOnly()
{
    // Both lists are joined before anything is printed, so one run shows them all. The status is 1
    // for one fault as for twenty, and 0 for none.
    std::vector<std::string> faults = CheckTables();
    std::ranges::move(PlugNames::Missing(), std::back_inserter(faults));
    for (const std::string& fault : faults) std::cerr << fault << '\n';
    return !faults.empty();
}

// No status: there is a story to play.
std::optional<int> ReadCommandLine(int count, char** arguments, StoryPlayer::Options& options, std::string& file)
{
    // The option only sets this flag. The check itself waits until Read has returned, and doesn't
    // run if Read already gave a status.
    bool onlyChecks = false;
    const CommandLine commandLine(
        "remote", "the game without a window, played by lines of text",
        {{"", "STORY.txt", "the lines; without it they come from standard input",
          [&](const std::string& value) { return file = value, true; }},
         {"--data", "DIR", "keeps what the player owns in DIR; without it the player is new",
          [&](const std::string& value) { return Files::MakeFolder(options.dataFolder = value); }},
         {"--cloud", "DIR", "a folder for the simulated account, which several players' games may share",
          [](const std::string& value) { return Folders::SetCloud(value), Files::MakeFolder(value); }},
         {"--size", "WxH", "of the screen, in pixels: 1440x720",
          [&](const std::string& value) { return options.world.SetSize(value); }},
         {"--now", "TIME", "at which the game starts: \"2026-01-05 10:00:00\"",
          [&](const std::string& value) {
              options.world.now = value;
              return DateTime::Parse(value, World::DatePattern).has_value();
          }},
         {"--seed", "NUMBER", "of the random generator",
          [&](const std::string& value) {
              // strtoull gives 12 for "12x" and 0 for a text without digits, so the text itself is
              // tested too. An empty value has no wrong character to find, which is why it needs a
              // test of its own.
              options.world.seed = std::strtoull(value.c_str(), nullptr, 10);
              return !value.empty() && value.find_first_not_of("0123456789") == value.npos;
          }},
         {"--check", "", "only checks all tables, and the names in features' lists, as each build does",
          [&](const std::string&) { return onlyChecks = true; }}});
    const std::optional<int> status = commandLine.Read({arguments + 1, arguments + count});
    return !status && onlyChecks ? CheckOnly() : status;
}
} // namespace

// Ends with 0 if Play returned true, 1 if it returned false, and 2 if the story can't be opened,
// unless the command line has already decided on a status.
int main(int count, char** arguments)
{
    OpenFile::waitsForDisk = false; // no story has a power cut
    StoryPlayer::Options options;
    std::string file;
    // A status of 0 ends the program too: the condition asks whether there is a status, not
    // whether it differs from zero.
    if (const std::optional<int> status = ReadCommandLine(count, arguments, options, file)) return *status;
    if (file.empty()) return !StoryPlayer(options, std::cout).Play(std::cin);

    std::ifstream story(file);
    if (!story) return std::cerr << "There is no story " << file << '\n', 2;
    // The story "a/shop.txt" gets the folder "shop" there. Stories of the same name from different
    // folders therefore share one.
    options.outputFolder = Folders::Game("/build/stories/") + std::filesystem::path(file).stem().string();
    return !StoryPlayer(options, std::cout).Play(story, file);
}
