// The tutorial.

#include "Driver.h"
#include "Learner.h"
#include "engine/time/Clock.h"
#include "framework/util/ZQStringExtensions.h"
#include "tutorial/overlay/ZQ_Guide.h"

namespace
{
// Any word but "off" switches the lessons on.
void SwitchLessons(DriverLine& line) { ZQ_Guide::SetOff(line[0] == "off"); }

void LearnAs(Learner learner, DriverLine& line)
{
    constexpr double PauseBetweenLessons = 1;
    const double end = Clock::Now() + line.Number(0);
    if (!Driver::Current().AdvanceUntil(ZQ_Guide::Active, line.Number(0))) DriverLine::Fail("no lesson is shown");
    // Ends after a second without a lesson, or at the deadline, which is checked only once Follow
    // returns false. The wait for the first lesson counts too: of 30 seconds, 18 remain if it came
    // after 12.
    while (Clock::Now() < end && Driver::Current().AdvanceUntil(ZQ_Guide::Active, PauseBetweenLessons))
        while (learner.Follow()) continue;
    const std::string steps = ZQStringExtensions::JoinIntList(learner.Steps(), ' ');
    line.answer["value"] = steps;
    // STEPS must name the whole sequence with single spaces, such as "3 4 5".
    if (line.Has(1) && steps != line[1]) DriverLine::Fail("the steps were " + steps);
}

void Learn(DriverLine& line) { LearnAs(Learner(), line); }
void Fumble(DriverLine& line) { LearnAs(Learner(Learner::Manner::Clumsy), line); }
} // namespace

PLUG_IN(LessonLines)
{
    driverCommands.Add("lessons", {"on|off", SwitchLessons});
    driverCommands.Add("fumble", {"SECONDS", Fumble});
    driverCommands.Add("learn", {"SECONDS [\"STEPS\"]", Learn});
}
