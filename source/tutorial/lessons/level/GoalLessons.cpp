// What the top bar tells: the goal, the time, and how the level can be lost.

#include "tutorial/lessons/level/KitchenSteps.h"

using namespace LevelTargets;

using ZQ_Guide_210 = ShowHud<Guide::DishGoal, GoalIcon>;
using ZQ_Guide_230 = ShowHud<Guide::LevelTimer, ModeCounter>;

// The heart shows how long a guest would still give a like.
struct ZQ_Guide_250 final : ViewStep
{
    ZQ_Guide_250() : ViewStep(Guide::PatienceBarLike) {}
    bool FindTargets() override { return PointAtOrder(2, "PatienceBar/heart_icon", 180); }
};
using ZQ_Guide_240 = ShowHud<Guide::LikeGoal, GoalIcon, ZQ_Guide_250>;

using ZQ_Guide_400 = ShowHud<Guide::BurnLimitIntro, ConditionIcon>;
using ZQ_Guide_420 = ShowHud<Guide::TrashLimitIntro, ConditionIcon>;
using ZQ_Guide_542 = ShowHud<Guide::AngryLimitIntro, ConditionIcon>;

PLUG_IN(GoalLessons)
{
    TeachAt<ZQ_Guide_210>("210", 1, 5);
    TeachAt<ZQ_Guide_230>("230", 1, 6);
    TeachAt<ZQ_Guide_240>("240", 1, 7);
    TeachAt<ZQ_Guide_400>("400", 1, 13);
    TeachAt<ZQ_Guide_420>("420", 1, 15);
    TeachAt<ZQ_Guide_542>("542", 2, 6, 3);
}
