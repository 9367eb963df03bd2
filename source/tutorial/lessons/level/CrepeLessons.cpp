// The first two levels: a crêpe with coffee, and one with cream.

#include "tutorial/lessons/level/Creperie.h"
#include "tutorial/lessons/level/KitchenSteps.h"

using namespace Creperie;

using ZQ_Guide_60 = ShowHud<Guide::CoinGoal, LevelTargets::Goal>;
using ZQ_Guide_50 = TapFood<Guide::ServeCoffee, Coffee, ZQ_Guide_60>;
using ZQ_Guide_40 = TapFood<Guide::ServeCrepe, Crepe, ZQ_Guide_50, 100>;
using ZQ_Guide_30 = TapFood<Guide::TapCookedCrepe, GoldenCrepe, ZQ_Guide_40>;
using ZQ_Guide_20 = WatchDevice<Guide::WatchCrepeCook, Pan, GoldenCrepe, ZQ_Guide_30>;
using ZQ_Guide_11 = TapDevice<Guide::TapIngredient, Batter, ZQ_Guide_20, 260>;
using ZQ_Guide_10 = Speak<Guide::Intro, ZQ_Guide_11>;

using ZQ_Guide_110 = ShowHud<Guide::CustomerCount, LevelTargets::ModeCounter>;
using ZQ_Guide_100 = TapFood<Guide::AddCream, CreamCrepe, ZQ_Guide_110>;
using ZQ_Guide_90 = TapDevice<Guide::TapCream, Cream, ZQ_Guide_100>;
using ZQ_Guide_81 = TapFood<Guide::TapSecondCookedCrepe, GoldenCrepe, ZQ_Guide_90>; // its row is 82
using ZQ_Guide_80 = WatchDevice<Guide::WatchSecondCrepeCook, Pan, GoldenCrepe, ZQ_Guide_81>;
using ZQ_Guide_70 = TapDevice<Guide::TapBatter, Batter, ZQ_Guide_80>;

PLUG_IN(CrepeLessons)
{
    TeachAt<ZQ_Guide_10>("10", 1, 1);
    TeachAt<ZQ_Guide_70>("70", 1, 2);
}
