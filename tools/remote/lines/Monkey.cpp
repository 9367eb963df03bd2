// What the monkey does next. StoryPlayer::Monkey plays it.

#include "lines/Monkey.h"

#include "Finger.h"
#include "View.h"
#include "World.h"
#include "engine/base/Format.h"
#include "engine/drawing/Screen.h"
#include "engine/time/Clock.h"
#include "services/PelmarSDK.h"
#include "services/Phone.h"

namespace
{
using Lines = MonkeyMove::Lines;
constexpr int SecondsInAnHour = 3600, SecondsInADay = 24 * SecondsInAnHour;

// Writes whole hundredths as a decimal number, digit by digit, so that there are exactly two
// decimals: 5 becomes 0.05, and 237 becomes 2.37. The bounds are hundredths too, and must not be
// negative.
std::string Hundredths(Dice& dice, int least, int most)
{
    const int hundredths = dice.Between(least, most);
    return Format("{0}.{1}{2}", hundredths / 100, hundredths / 10 % 10, hundredths % 10);
}

std::string AnyPoint(Dice& dice)
{
    // Drawn in a statement of its own, because C++ leaves open which argument of a call is
    // evaluated first. Were both drawn inside Format, one seed could give different points. Both
    // bounds can be drawn, so the point stays off the outermost edge.
    const int x = dice.Between(1, static_cast<int>(Screen::Size().x) - 1);
    return Format("{0},{1}", x, dice.Between(1, static_cast<int>(Screen::Size().y) - 1));
}

// Mostly on something that reacts. By coordinates, because paths aren't unique; the path follows as a comment.
std::string TapLine(Dice& dice, const char* command = "tap")
{
    const std::vector<Node*> targets = Finger::Targets();
    // One time in six the tap goes anywhere, even if there are targets. Without targets that die
    // isn't thrown, so the same seed gives the same moves only on the same screen.
    if (targets.empty() || dice.Between(1, 6) == 1) return Format("{0} {1}", command, AnyPoint(dice));
    const Node& target = *dice.OneOf(targets);
    // The commands take points with y flipped against the scene's, and in whole numbers.
    const Vec2 point = View::FlipY(View::CenterOnScreen(target));
    return Format("{0} {1},{2} # {3}", command, static_cast<int>(point.x), static_cast<int>(point.y),
                  View::PathOf(target));
}

Lines DragAnywhere(Dice& dice)
{
    // The two points are drawn one after the other, in this order, and the last value, from 0.05
    // to 0.50, after both.
    const std::string from = AnyPoint(dice), to = AnyPoint(dice);
    return {Format("drag {0} {1} {2}", from, to, Hundredths(dice, 5, 50))};
}

Lines PauseAWhile(Dice& dice)
{
    // In seconds, each equally likely, from a moment to a whole day of 86400.
    constexpr int Seconds[] = {1, 30, 90, SecondsInAnHour, SecondsInADay};
    return {Format("pause {0}", dice.OneOf(Seconds))};
}

// Real time only goes forward; the phone's clock is set either way.
Lines JumpClock(Dice& dice)
{
    constexpr int Jumps[] = {600, SecondsInAnHour, SecondsInADay, 8 * SecondsInADay};
    const bool isPhoneOnly = dice.Between(0, 1) == 1;
    // Backwards only for the phone alone, and then half the time. The second die isn't thrown
    // otherwise.
    const int direction = isPhoneOnly && dice.Between(0, 1) == 1 ? -1 : 1;
    // A clock line without "phone" puts the server on the phone's time, so a server that is ahead
    // must be added first. If the phone says 10:00, the server is two hours ahead and the jump is
    // 600 seconds, the date is 12:10, ten minutes on for the server. Without the addition it would
    // go back from 12:00 to 10:10.
    const double serverAhead = isPhoneOnly ? 0 : libmediation::PelmarSDK::Instance().ServerAhead();
    const DateTime date =
        Clock::LocalTime() + std::chrono::seconds(std::lround(serverAhead) + direction * dice.OneOf(Jumps));
    return {Format("clock \"{0}\"{1}", date.ToText(World::DatePattern), isPhoneOnly ? " phone" : "")};
}

Lines ChangeAService(Dice& dice)
{
    // The members come as one text with commas between them, so the number of commas is also the
    // last index: three members have two commas, and 0 to 2 is drawn.
    const auto anyOf = [&dice](std::string_view members) {
        return std::string(MemberName(members, dice.Between(0, static_cast<int>(std::ranges::count(members, ',')))));
    };
    const std::string service = anyOf(MembersOf(Phone::Service{}));
    return {"answers " + service + " " + anyOf(MembersOf(Phone::Answers{}))};
}

Lines EndTheGame(Dice& dice)
{
    // "kill" stands here twice to be drawn half the time, the others a quarter each.
    constexpr const char* Ways[] = {"kill", "kill", "restart", "reboot"};
    return {dice.OneOf(Ways)};
}

// Puts each move into the lots as often as its weight says and draws one. With weights 3 and 1,
// the first comes three times out of four; a weight of 0 would never be drawn. The weights needn't
// add up to anything.
const MonkeyMove& ChooseMove(Dice& dice)
{
    std::vector<const MonkeyMove*> lots;
    for (const MonkeyMove& move : monkeyMoves.Members()) lots.insert(lots.end(), move.weight, &move);
    return *dice.OneOf(lots);
}

void NextMonkeyMove(DriverLine& line)
{
    // New dice for each command, so that a seed repeats its move regardless of the moves before. A
    // move may return no lines if it has nothing to do; then another is drawn with the same dice.
    Dice dice(static_cast<unsigned>(line.Number(0)));
    Lines lines;
    while (lines.empty()) lines = ChooseMove(dice).choose(dice);
    // Otherwise the next step follows at once, in the middle of whatever this one has started.
    if (dice.Between(0, 1) == 1) lines.push_back("run " + Hundredths(dice, 2, 50));
    line.answer["lines"] = lines;
}
} // namespace

PLUG_IN(Monkey)
{
    driverCommands.Add("monkey-move", {"SEED", NextMonkeyMove});
    monkeyMoves.Add("tap", {27, [](Dice& dice) { return Lines{TapLine(dice)}; }});
    monkeyMoves.Add("tap twice", {27, [](Dice& dice) { return Lines{TapLine(dice, "tap-twice")}; }});
    // Round brackets make this two copies of one line, so both taps hit the same point. "tap
    // twice" sends a single command instead.
    monkeyMoves.Add("double tap", {5, [](Dice& dice) { return Lines(2, TapLine(dice)); }});
    monkeyMoves.Add("drag", {8, DragAnywhere});
    monkeyMoves.Add("back", {8, [](Dice&) { return Lines{"back"}; }});
    monkeyMoves.Add("wait", {9, [](Dice& dice) { return Lines{"run " + Hundredths(dice, 50, 300)}; }});
    // Long enough to lose a level, and for timeouts.
    monkeyMoves.Add("idle", {1, [](Dice& dice) { return Lines{Format("run {0} coarsely", dice.Between(20, 90))}; }});
    monkeyMoves.Add("pause", {3, PauseAWhile});
    monkeyMoves.Add("clock", {3, JumpClock});
    // Whole hours from UTC, as the zone command takes them.
    monkeyMoves.Add("zone", {1, [](Dice& dice) { return Lines{Format("zone {0}", dice.Between(-11, 13))}; }});
    monkeyMoves.Add("service", {5, ChangeAService});
    monkeyMoves.Add("end", {1, EndTheGame});
}
