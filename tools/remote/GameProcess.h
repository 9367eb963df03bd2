#pragma once

#include "World.h"
#include "framework/driver/DriverLine.h"

#include <sys/types.h>

#include <cstdio>
#include <optional>
#include <string>
#include <vector>

// A Driver in a child process. Every start is as fresh as on a phone, a kill is a real one, and a crash leaves the story
// alive to report it. Parent and child exchange lines of JSON.
class GameProcess
{
public:
    // The player's folder and the world after a change of a file.
    struct Snapshot
    {
        std::string folder;
        World world;
    };
    struct Reply
    {
        enum class Status { Ok, Failed, Mistake, Crashed };
        Status status = Status::Crashed;
        DriverLine::Json answer;
        std::vector<std::string> printed, errors;
        std::vector<Snapshot> snapshots;
        std::optional<World> world; // none after a crash
        bool hasQuit = false;
    };

    GameProcess(const World& world, const std::string& dataFolder);
    ~GameProcess(); // kills it
    GameProcess(const GameProcess&) = delete;
    GameProcess& operator=(const GameProcess&) = delete;

    // With a `snapshotFolder`, a snapshot is taken there now and, from here on, after each change of a file.
    Reply Run(const std::string& line, const std::string& snapshotFolder);
    // Destroys the game in good order, so that the sanitizers check that too. It crashed unless the status is Ok.
    Reply Finish();

private:
    Reply Receive();

    pid_t m_child = 0;
    std::FILE* m_replies = nullptr;
};
