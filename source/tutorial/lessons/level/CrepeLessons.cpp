// The first two levels: a crêpe with coffee, and one with cream.

#include "tutorial/lessons/level/Creperie.h"
#include "tutorial/lessons/level/KitchenSteps.h"

using namespace Creperie;

// Ends the first lesson, as it names no next step. It differs from a ShowHud of the goal icon only
// in its error text.
struct ZQ_Guide_60 final : ViewStep
{
    ZQ_Guide_60() : ViewStep(Guide::CoinGoal) {}
    bool FindTargets() override { return PointAtPart(LevelTargets::GoalIcon, 180, "找不到targeticon"); }
};
using ZQ_Guide_50 = TapFood<Guide::ServeCoffee, Coffee, ZQ_Guide_60>;
using ZQ_Guide_40 = TapFood<Guide::ServeCrepe, Crepe, ZQ_Guide_50, 100>;
using ZQ_Guide_30 = ThenResume<TapFood<Guide::TapCookedCrepe, GoldenCrepe, ZQ_Guide_40>>;
using ZQ_Guide_20 = WatchDevice<Guide::WatchCrepeCook, Pan, GoldenCrepe, ZQ_Guide_30>;
using ZQ_Guide_11 = TapDevice<Guide::TapIngredient, Batter, ZQ_Guide_20, 260>;
using ZQ_Guide_10 = Speak<Guide::Intro, ZQ_Guide_11>;

// Ends the second lesson in the same way, at the counter of the level's mode.
struct ZQ_Guide_110 final : ViewStep
{
    ZQ_Guide_110() : ViewStep(Guide::CustomerCount) {}
    bool FindTargets() override { return PointAtPart(LevelTargets::ModeCounter, 180, "找不到人数组件"); }
};
using ZQ_Guide_100 = TapFood<Guide::AddCream, CreamCrepe, ZQ_Guide_110>;
using ZQ_Guide_90 = TapDevice<Guide::TapCream, Cream, ZQ_Guide_100>;
using ZQ_Guide_81 = TapFood<Guide::TapSecondCookedCrepe, GoldenCrepe, ZQ_Guide_90>; // its row is 82
using ZQ_Guide_80 = WatchDevice<Guide::WatchSecondCrepeCook, Pan, GoldenCrepe, ZQ_Guide_81>;
using ZQ_Guide_70 = TapDevice<Guide::TapBatter, Batter, ZQ_Guide_80>;

// The first lesson runs 10, 11, 20, 30, 40, 50, 60, the second 70, 80, 81, 90, 100, 110. Steps 20
// and 80 go on only once a golden crêpe exists; tapped away before that, they end the lesson.
PLUG_IN(CrepeLessons)
{
    TeachAt<ZQ_Guide_10>("10", 1, 1);
    TeachAt<ZQ_Guide_70>("70", 1, 2);
}
