#pragma once

#include "World.h"
#include "boot/Game.h"
#include "framework/driver/DriverLine.h"
#include "orders/Deliveries.h"

#include <functional>
#include <memory>
#include <string>

// One run of the game without a window, from its start until it quits or is killed. It steps the frames and runs the
// commands in `driverCommands`; the built-in ones are in lines/.
class Driver
{
public:
    static constexpr double LongestLoading = 45; // seconds; a silent consent service alone takes 30

    static constexpr double FrameTime = 1.0 / 60;
    // For waits in which nobody looks at single frames. Most of the screen check's time is such waiting.
    static constexpr double CoarseFrameTime = 1.0 / 10;

    Driver(const World& world, const std::string& dataFolder);
    ~Driver();
    static Driver& Current();

    // Throws DriverLine::Failure or DriverLine::Mistake.
    DriverLine Run(const std::string& text);

    // Lets so much time pass: one frame of the game, but less than one on a slow phone.
    void Frame(double seconds = FrameTime);
    void NextFrame();                                           // until the game has drawn one
    void Advance(double seconds, double frameTime = FrameTime); // at least one frame
    // False if it hasn't come true within so many seconds.
    bool AdvanceUntil(const std::function<bool()>& isDone, double seconds, double frameTime = FrameTime);
    // Until the start screen has loaded tables, texts and sounds.
    void FinishLoading();
    void InstallPacks(); // all asset packs, until the game ends

    Game& GetGame() { return *m_game; }
    World WorldNow() const;                          // for the next start
    static bool IsPopupOff(const std::string& name); // in a story, if one is running
    static bool AreTipsOff();
    void ShowPopups(const std::string& nameOrAll) { m_world.popups = nameOrAll; }
    void ShowTips() { m_world.tips = true; }
    void SetDisk(const std::string& state);  // also for the next starts
    bool SetWindow(const std::string& size); // the same; false if that is no size
    void SetFrameRate(int framesPerSecond) { m_world.frameRate = framesPerSecond; } // the same
    bool IsPhoneSlow() const { return m_world.frameRate < World().frameRate; }
    void HoldUp(double seconds, double after); // one frame takes so long: the first that begins so much later
    // From here on, a line fails if it loses something that the player owns, or a purchase.
    void WatchBelongings();
    static void SaveIsReplaced(); // so what is watched begins anew
    Deliveries& GetDeliveries();  // fails if they aren't watched

    std::function<void()> afterFrame;

private:
    static bool HasLoaded();

    double LengthOfFrame(double asked) const;
    void DrawFrame();
    void CheckBelongings();

    World m_world;
    double m_sinceFrame = 0, m_late = 0; // seconds that the next frame has been coming; that the last one came late
    struct
    {
        double seconds = 0, from = 0;
    } m_longFrame;
    std::unique_ptr<Deliveries> m_deliveries; // while belongings are watched, and the game has loaded
    std::unique_ptr<Game> m_game;
};
