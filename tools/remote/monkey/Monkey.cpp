// What the monkey does next, and what it does with its fingers. StoryPlayer::Monkey plays it.

#include "monkey/Monkey.h"

#include "Driver.h"
#include "Finger.h"
#include "View.h"
#include "engine/base/Format.h"
#include "engine/drawing/Screen.h"
#include "popups/rewards/RewardQueue.h"

namespace
{
using Lines = MonkeyMove::Lines;

std::string Hundredths(Dice& dice, int least, int most)
{
    const int hundredths = dice.Between(least, most);
    return Format("{0}.{1}{2}", hundredths / 100, hundredths / 10 % 10, hundredths % 10);
}

std::string AnyPoint(Dice& dice)
{
    const int x = dice.Between(1, static_cast<int>(Screen::Size().x) - 1);
    return Format("{0},{1}", x, dice.Between(1, static_cast<int>(Screen::Size().y) - 1));
}

// Mostly on something that reacts.
std::string TapAnywhere(Dice& dice, const char* command = "tap")
{
    const std::vector<Node*> targets = Finger::Targets();
    if (targets.empty() || dice.Between(1, 6) == 1) return Format("{0} {1}", command, AnyPoint(dice));
    return Monkey::TapLine(*dice.OneOf(targets), command);
}

Lines DragAnywhere(Dice& dice)
{
    const std::string from = AnyPoint(dice), to = AnyPoint(dice);
    return {Format("drag {0} {1} {2}", from, to, Hundredths(dice, 5, 50))};
}

// ---- on a slow phone, which two thumbs play

// While the next step is made, or together with a tap.
Lines UseSecondFinger(Dice& dice)
{
    if (!Driver::Current().IsPhoneSlow()) return {};
    const std::vector<Node*> targets = Finger::Targets();
    const std::string from = targets.empty() ? AnyPoint(dice) : Monkey::PointOn(*dice.OneOf(targets));
    const std::string to = dice.Between(1, 4) == 1 ? AnyPoint(dice) : from;
    Lines lines{Format("second-finger {0} {1} {2}", from, to, Hundredths(dice, 5, 60))};
    if (dice.Between(0, 1) == 1) lines.push_back(TapAnywhere(dice));
    return lines;
}

// As a notification costs one.
Lines HoldUpAFrame(Dice& dice)
{
    if (!Driver::Current().IsPhoneSlow()) return {};
    const std::string seconds = Hundredths(dice, 10, 40);
    return {Format("long-frame {0} {1}", seconds, Hundredths(dice, 0, 30)), TapAnywhere(dice)};
}

Lines LoseAPress(Dice& dice)
{
    if (!Driver::Current().IsPhoneSlow()) return {};
    return {TapAnywhere(dice, "press"), "run " + Hundredths(dice, 2, 30), "lose-press"};
}

// What is due has been paid, so rewards can be left at any moment.
Lines LeaveInHaste(Dice& dice)
{
    Lines lines;
    for (int presses = RewardQueue::IsBusy() ? dice.Between(2, 6) : 0; presses > 0; presses--)
    {
        lines.push_back("back");
        if (dice.Between(0, 1) == 1) lines.push_back("run " + Hundredths(dice, 2, 120));
    }
    return lines;
}

const MonkeyMove& ChooseMove(Dice& dice)
{
    std::vector<const MonkeyMove*> lots;
    for (const MonkeyMove& move : monkeyMoves.Members()) lots.insert(lots.end(), move.weight, &move);
    return *dice.OneOf(lots);
}

void NextMonkeyMove(DriverLine& line)
{
    Dice dice(static_cast<unsigned>(line.Number(0)));
    Lines lines;
    while (lines.empty()) lines = ChooseMove(dice).choose(dice);
    // Otherwise the next step follows at once, in the middle of whatever this one has started.
    if (dice.Between(0, 1) == 1) lines.push_back("run " + Hundredths(dice, 2, 50));
    line.answer["lines"] = lines;
}
} // namespace

std::string Monkey::PointOn(const Node& target)
{
    const Vec2 point = View::FlipY(View::CenterOnScreen(target));
    return Format("{0},{1}", static_cast<int>(point.x), static_cast<int>(point.y));
}

std::string Monkey::TapLine(const Node& target, const char* command)
{
    return Format("{0} {1} # {2}", command, PointOn(target), View::PathOf(target));
}

PLUG_IN(Monkey)
{
    driverCommands.Add("monkey-move", {"SEED", NextMonkeyMove});
    monkeyMoves.Add("tap", {27, [](Dice& dice) { return Lines{TapAnywhere(dice)}; }});
    monkeyMoves.Add("tap twice", {27, [](Dice& dice) { return Lines{TapAnywhere(dice, "tap-twice")}; }});
    monkeyMoves.Add("double tap", {5, [](Dice& dice) { return Lines(2, TapAnywhere(dice)); }});
    monkeyMoves.Add("drag", {8, DragAnywhere});
    monkeyMoves.Add("back", {8, [](Dice&) { return Lines{"back"}; }});
    monkeyMoves.Add("haste", {12, LeaveInHaste}); // while rewards are shown
    monkeyMoves.Add("wait", {9, [](Dice& dice) { return Lines{"run " + Hundredths(dice, 50, 300)}; }});
    monkeyMoves.Add("second finger", {30, UseSecondFinger});
    monkeyMoves.Add("long frame", {8, HoldUpAFrame});
    monkeyMoves.Add("lost press", {5, LoseAPress});
    // Long enough to lose a level, and for timeouts.
    monkeyMoves.Add("idle", {1, [](Dice& dice) { return Lines{Format("run {0} coarsely", dice.Between(20, 90))}; }});
}
