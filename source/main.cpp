#include "boot/Game.h"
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
// Where this player's things are kept: $XDG_DATA_HOME/velkomarun, or what the one argument says.
std::string DataFolder(int count, char** words)
{
    if (count > 1) return words[1];
    const char* shared = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    return (shared ? std::string(shared) : std::string(home ? home : ".") + "/.local/share") + "/velkomarun";
}

// A second game would find the player's things taken: it would begin anew, and keep nothing of what is won there.
bool IsOpenAlready(const std::string& folder)
{
    const int held = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC); // until this game ends
    return held >= 0 && flock(held, LOCK_EX | LOCK_NB) != 0;
}

// False when the player has left for good.
bool Hear(Game& game, const std::vector<Window::Event>& news)
{
    for (const Window::Event what : news) switch (what)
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

int main(int count, char** words)
{
    const std::string folder = DataFolder(count, words);
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    if (error) Log::Error("Nothing can be saved in " + folder + ": " + error.message());
    if (IsOpenAlready(folder))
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
    // A clock that goes on while the machine sleeps: else all that takes time would take longer by that.
    for (double last = Device::Uptime(); Hear(game, window->Poll());)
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
