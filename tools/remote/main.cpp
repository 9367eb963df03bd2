// The headless driver: the game without a window, played by lines of text. README.md in this folder lists them.

#include "StoryPlayer.h"
#include "engine/base/Folders.h"
#include "engine/tables/TableCheck.h"
#include "engine/time/DateTime.h"

#include <filesystem>
#include <fstream>
#include <iostream>

namespace
{
int CheckTablesOnly()
{
    const std::vector<std::string> faults = CheckTables();
    for (const std::string& fault : faults) std::cerr << fault << '\n';
    return !faults.empty();
}

int Usage()
{
    std::cerr << "remote [--data DIR] [--cloud DIR] [--size 1440x720] [--now \"2026-01-05 10:00:00\"] [--seed 1] "
                 "[story.txt]\n"
                 "remote --check    validates all tables; the build runs this\n";
    return 2;
}

bool SetOption(StoryPlayer::Options& options, const std::string& name, const std::string& value)
{
    if (name == "--size") return options.world.SetSize(value);
    if (name == "--data")
        options.dataFolder = value;
    else if (name == "--cloud")
        Folders::SetCloud(value);
    else if (name == "--seed")
        options.world.seed = std::strtoull(value.c_str(), nullptr, 10);
    else if (name == "--now" && DateTime::Parse(value, World::DatePattern))
        options.world.now = value;
    else
        return false;
    return true;
}
} // namespace

int main(int count, char** arguments)
{
    StoryPlayer::Options options;
    std::string file;
    for (int i = 1; i < count; i++)
    {
        const std::string argument = arguments[i];
        if (argument == "--check") return CheckTablesOnly();
        if (!argument.starts_with("--"))
            file = argument;
        else if (++i == count || !SetOption(options, argument, arguments[i]))
            return Usage();
    }
    if (file.empty()) return !StoryPlayer(options, std::cout).Play(std::cin);

    std::ifstream story(file);
    if (!story) return std::cerr << "There is no story " << file << '\n', 2;
    options.outputFolder = Folders::Game("/build/stories/") + std::filesystem::path(file).stem().string();
    return !StoryPlayer(options, std::cout).Play(story, file);
}
