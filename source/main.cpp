#include "boot/Game.h"
#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/drawing/Window.h"
#include "engine/sound/Audio.h"
#include "engine/system/Device.h"
#include "engine/time/Clock.h"

#include <fcntl.h>
#include <sys/file.h>

#include <cstdlib>
#include <filesystem>

namespace
{
// The persistent data folder: the first argument, else $XDG_DATA_HOME/velkomarun.
std::string DataFolder(int argc, char** argv)
{
    if (argc > 1) return argv[1];
    const char* dataHome = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    return (dataHome ? std::string(dataHome) : std::string(home ? home : ".") + "/.local/share") + "/velkomarun";
}

// A second instance couldn't open the locked stores: it would start as a new player and save nothing.
bool IsAlreadyRunning(const std::string& folder)
{
    const int lock = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC); // stays open until the process ends
    return lock >= 0 && flock(lock, LOCK_EX | LOCK_NB) != 0;
}

// False when the window was closed.
bool HandleWindowEvents(Game& game, const std::vector<Window::Event>& events)
{
    for (const Window::Event event : events) switch (event)
        {
        case Window::Event::Paused: game.Pause(); break;
        case Window::Event::Resumed: game.Resume(); break;
        case Window::Event::FocusGained: game.Focus(true); break;
        case Window::Event::FocusLost: game.Focus(false); break;
        case Window::Event::Quit: game.Quit(); return false;
        }
    return true;
}
} // namespace

int main(int argc, char** argv)
{
    const std::string folder = DataFolder(argc, argv);
    if (argc > 2) Folders::SetCloud(argv[2]);
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    if (error) Log::Error("Nothing can be saved in " + folder + ": " + error.message());
    if (IsAlreadyRunning(folder))
    {
        Log::Error("The game is open already");
        return EXIT_FAILURE;
    }
    const std::unique_ptr<Window> window = Window::Open("VelkoMarun", 1440, 720);
    if (!window) return EXIT_FAILURE;

    Audio::OpenDevice();
    Clock::Start();
    Game game({.dataFolder = folder});
    game.Start();
    // Uptime includes the time that the machine sleeps, so timers don't fall behind after a suspend.
    for (double last = Device::Uptime(); HandleWindowEvents(game, window->Poll());)
    {
        const double now = Device::Uptime();
        game.Frame(now - last, &window->Painter());
        window->Show();
        last = now;
        if (!Device::TakeQuitApp()) continue;
        game.Quit();
        break;
    }
    Audio::CloseDevice();
}
