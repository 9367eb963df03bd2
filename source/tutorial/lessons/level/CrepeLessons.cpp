// The first two levels: a crêpe with coffee, and one with cream.

#include "tutorial/lessons/level/Creperie.h"
#include "tutorial/lessons/level/KitchenSteps.h"

using namespace Creperie;

struct ZQ_Guide_60 final : ShowHud<Guide::CoinGoal, LevelTargets::GoalIcon>
{
};
struct ZQ_Guide_50 final : TapFood<Guide::ServeCoffee, Coffee, ZQ_Guide_60>
{
};
struct ZQ_Guide_40 final : TapFood<Guide::ServeCrepe, Crepe, ZQ_Guide_50, 100>
{
};
struct ZQ_Guide_30 final : TapFood<Guide::TapCookedCrepe, GoldenCrepe, ZQ_Guide_40>
{
};
struct ZQ_Guide_20 final : WatchDevice<Guide::WatchCrepeCook, Pan, GoldenCrepe, ZQ_Guide_30>
{
};
struct ZQ_Guide_11 final : TapDevice<Guide::TapIngredient, Batter, ZQ_Guide_20, 260>
{
};
struct ZQ_Guide_10 final : Speak<Guide::Intro, ZQ_Guide_11>
{
};

struct ZQ_Guide_110 final : ShowHud<Guide::CustomerCount, LevelTargets::ModeCounter>
{
};
struct ZQ_Guide_100 final : TapFood<Guide::AddCream, CreamCrepe, ZQ_Guide_110>
{
};
struct ZQ_Guide_90 final : TapDevice<Guide::TapCream, Cream, ZQ_Guide_100>
{
};
struct ZQ_Guide_81 final : TapFood<Guide::TapSecondCookedCrepe, GoldenCrepe, ZQ_Guide_90>
{
}; // its row is 82
struct ZQ_Guide_80 final : WatchDevice<Guide::WatchSecondCrepeCook, Pan, GoldenCrepe, ZQ_Guide_81>
{
};
struct ZQ_Guide_70 final : TapDevice<Guide::TapBatter, Batter, ZQ_Guide_80>
{
};

PLUG_IN(CrepeLessons)
{
    TeachAt<ZQ_Guide_10>("10", 1, 1);
    TeachAt<ZQ_Guide_70>("70", 1, 2);
}
