// How soon the next level can be played.

#include "Driver.h"
#include "WayToNextLevel.h"
#include "level/engine/run/ZQ_FightManager.h"

#include <cmath>

namespace
{
// To one decimal: 12.34 becomes 123.4, then 123, then 12.3.
double Rounded(double value) { return std::round(value * 10) / 10; }

void PlayOn(DriverLine& line)
{
    constexpr double LongestWin = 10;
    // While there is fight data, up to ten seconds may pass until the way can begin. Without any,
    // it begins at once.
    if (ZQ_FightManager::Instance().FightData() &&
        !Driver::Current().AdvanceUntil(WayToNextLevel::CanBegin, LongestWin))
        DriverLine::Fail("no level was won");

    Learner learner;
    WayToNextLevel way(learner);
    const bool hasArrived = way.Go(line.Number(0));
    // Filled in before the failure below, so the line holds the taps made so far even when the
    // next level isn't reached.
    for (const auto& [at, waited, on] : way.Taps())
        line.printed.push_back({{"at", Rounded(at)}, {"waited", Rounded(waited)}, {"tapped", on}});
    if (!hasArrived) DriverLine::Fail("the next level can't be played");
    line.answer["seconds"] = Rounded(way.Seconds());
    line.answer["taps"] = way.Taps().size();
    line.answer["waited"] = Rounded(way.Waited());
    line.answer["longest wait"] = Rounded(way.LongestWait());
}
} // namespace

PLUG_IN(HasteLines) { driverCommands.Add("play-on", {"SECONDS", PlayOn}); }
