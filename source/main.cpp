/*
 * Starts the game and runs its loop. The steps in main build on each other: the command line
 * settles the data folder, the single instance claims it, and then the log, the settings, the
 * window, the sound and the clock are set up before the game itself. Play then handles window
 * events and runs one frame after another until the player quits. A start that fails prints its
 * reason and returns EXIT_FAILURE.
 */
#include "boot/Game.h"
#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/sound/Audio.h"
#include "engine/sound/AudioDevice.h"
#include "engine/system/CommandLine.h"
#include "engine/system/Device.h"
#include "engine/system/Files.h"
#include "engine/system/LogFile.h"
#include "engine/system/Settings.h"
#include "engine/system/SingleInstance.h"
#include "engine/time/Clock.h"
#include "engine/time/SystemClock.h"
#include "engine/window/Window.h"
#include "services/PelmarSDK.h"

#include <cstdlib>
#include <filesystem>
#include <iostream>

namespace
{
std::string DefaultDataFolder()
{
    const char* dataHome = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    // An empty value fails this test too, as its first character is the terminator.
    const bool isGiven = dataHome && *dataHome == '/'; // a relative path counts as none
    // XDG_DATA_HOME=/data gives /data/velkomarun. Without it, HOME=/home/me gives
    // /home/me/.local/share/velkomarun, and with neither the folder lies below the working
    // directory.
    return (isGiven ? std::string(dataHome) : std::string(home ? home : ".") + "/.local/share") + "/velkomarun";
}

// What a player owns is readable for them alone. A folder of somebody else's that was there before keeps its rights.
bool MakeDataFolder(const std::string& folder)
{
    // Asked before the folder is made, since afterwards it would exist in any case.
    const bool isOurs = folder == DefaultDataFolder() || !Files::Exists(folder);
    if (!Files::MakeFolder(folder)) return false;
    std::error_code error;
    // This replaces the rights, so group and others lose theirs. An error lands in the variable
    // instead of being thrown, and the folder still counts as made.
    if (isOurs) std::filesystem::permissions(folder, std::filesystem::perms::owner_all, error);
    return true;
}

int Fail(const std::string& reason)
{
    std::cerr << "velkomarun: " << reason << '\n';
    return EXIT_FAILURE;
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
        // Events that follow Quit in the same batch are dropped.
        case Window::Event::Quit: game.Quit(); return false;
        }
    return true;
}

// Until the player leaves.
void Play(Game& game, Window& window, SingleInstance& instance)
{
    constexpr double SecondsBetweenLooks = 5;
    // Zero lies in the past, so the first pass already follows the system's clock.
    double nextLookAtClock = 0;
    game.Start();
    Clock::FollowSystem(0); // the start has taken a while
    // Uptime includes the time that the machine sleeps, so timers don't fall behind after a suspend.
    for (double last = Device::Uptime(); HandleWindowEvents(game, window.Poll());)
    {
        const double now = Device::Uptime();
        if (now >= nextLookAtClock)
        {
            nextLookAtClock = now + SecondsBetweenLooks;
            libmediation::PelmarSDK::Instance().DeviceClockMoved(Clock::FollowSystem(now - last));
        }
        // A window that can't be seen gets no painter, but the game's time still moves on.
        game.Frame(now - last, window.IsSeen() ? &window.Painter() : nullptr);
        window.Show();
        Audio::KeepDevice();
        if (instance.TakeCall()) window.ComeForward();
        last = now;
        // Asked after the frame, so the pass is completed before the game quits.
        if (Device::TakeQuitApp()) return game.Quit();
    }
}
} // namespace

int main(int argc, char** argv)
{
    std::string folder = DefaultDataFolder();
    const CommandLine commandLine(
        "velkomarun", "a cooking game",
        {{"--data", "DIR", "keeps what you own in DIR instead of " + folder,
          [&](const std::string& value) { return MakeDataFolder(folder = value); }},
         {"--cloud", "DIR", "a folder for the simulated account, which several players' games may share",
          [](const std::string& value) { return Folders::SetCloud(value), Files::MakeFolder(value); }}});
    if (const std::optional<int> status = commandLine.Read({argv + 1, argv + argc})) return *status;

    if (!Files::Exists(Folders::Game("/Assets"))) return Fail("the game's files are missing: " + Folders::Game());
    // After --data this is the second call. The folder exists by then, so unless it is the default
    // one its rights stay as the first call left them.
    MakeDataFolder(folder); // without one the game runs, but saves nothing
    SingleInstance instance(folder);
    // A second start ends here, before it could open the log and the settings of the running game.
    if (!instance.Begin()) return Fail("the game is open already");
    std::optional<LogFile> log(folder);
    Log::Info("VelkoMarun " + Device::AppVersion());
    Settings::Open(folder); // the window's place
    const std::unique_ptr<Window> window = Window::Open("VelkoMarun", 1440, 720);
    if (!window)
    {
        // Closes the log before the message sends the player to it.
        log.reset();
        return Fail("there is no screen to open the window on; " + folder + "/log.txt says more");
    }
    window->SetIcon(Folders::Art("/icon/128.png"));
    Audio::OpenDevice();
    Clock::Start();
    Game game({.dataFolder = folder});
    Play(game, *window, instance);
    // The game is still alive here. Locals go in reverse order at the end of main: the game, the
    // window, the log, then the instance.
    Audio::CloseDevice();
}
