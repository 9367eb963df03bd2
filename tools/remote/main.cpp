// The game without a window, played by lines of text:
//     remote [--data DIR] [--size 1440x720] [--now "2026-01-05 10:00:00"] [--seed 1] [story.txt]
// With --check it plays nothing, but looks whether all tables are sound; the build does that.
// The README tells what the lines are.

#include "Hand.h"
#include "engine/tables/TableCheck.h"

#include <fcntl.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <iostream>

namespace
{
// Read byte by byte, so that a game that is started anew in this process's place goes on with the very next line.
bool ReadLine(std::string& line)
{
    line.clear();
    char letter;
    while (read(STDIN_FILENO, &letter, 1) == 1)
    {
        if (letter == '\n') return true;
        line += letter;
    }
    return !line.empty();
}

int CheckAndTell()
{
    const std::vector<std::string> faults = CheckTables();
    for (const std::string& fault : faults) std::cerr << fault << '\n';
    return !faults.empty();
}

int Usage()
{
    std::cerr << "remote [--data DIR] [--size 1440x720] [--now \"2026-01-05 10:00:00\"] [--seed 1] [story.txt]\n";
    return 2;
}
} // namespace

int main(int count, char** words)
{
    Hand::Options options;
    std::string size = "1440x720";
    bool hasFailed = false, isDataFleeting = false;
    for (int i = 1; i < count; i++)
    {
        const std::string word = words[i];
        if (word == "--check") return CheckAndTell();
        if (word == "--failed")
            hasFailed = true;
        else if (word == "--fleeting")
            isDataFleeting = true;
        else if (word.starts_with("--") && i + 1 == count)
            return Usage();
        else if (word == "--data")
            options.dataFolder = words[++i];
        else if (word == "--now")
            options.now = words[++i];
        else if (word == "--seed")
            options.seed = std::strtoull(words[++i], nullptr, 10);
        else if (word == "--size")
            size = words[++i];
        else if (word == "--outside") // said only by an earlier game, see below
            std::sscanf(words[++i], "%lf %lf %lf", &options.secondsAheadOfUtc, &options.serverAhead, &options.uptime);
        else if (word.starts_with("--"))
            return Usage();
        else
        {
            const int story = open(word.c_str(), O_RDONLY);
            if (story < 0) return std::cerr << "There is no story " << word << '\n', 2;
            dup2(story, STDIN_FILENO);
            close(story);
        }
    }
    if (std::sscanf(size.c_str(), "%fx%f", &options.size.x, &options.size.y) != 2) return Usage();
    if (options.dataFolder.empty())
    {
        // A player of its own for each run, who starts with nothing.
        char folder[] = "/tmp/velkomarun-XXXXXX";
        options.dataFolder = mkdtemp(folder);
        isDataFleeting = true;
    }

    Hand hand(options);
    for (std::string line; hand.HasEnded() == Hand::End::None && ReadLine(line);) hasFailed |= !hand.Do(line);
    if (hand.HasEnded() == Hand::End::None)
    {
        if (isDataFleeting) std::filesystem::remove_all(options.dataFolder);
        return hasFailed;
    }

    // A new process in the place of this one: nothing but the player's files is left of the old game. The world outside has
    // gone on.
    const Hand::Options next = hand.Again();
    const std::string seed = std::to_string(next.seed);
    const std::string outside = std::to_string(next.secondsAheadOfUtc) + " " + std::to_string(next.serverAhead) + " " +
                                std::to_string(next.uptime);
    std::vector<const char*> again{
        words[0],     "--data",    next.dataFolder.c_str(), "--now", next.now.c_str(), "--seed", seed.c_str(), "--size",
        size.c_str(), "--outside", outside.c_str()};
    if (hasFailed) again.push_back("--failed");
    if (isDataFleeting) again.push_back("--fleeting");
    again.push_back(nullptr);
    std::cout.flush();
    execv("/proc/self/exe", const_cast<char**>(again.data()));
    return std::cerr << "can't start the game anew\n", 1;
}
