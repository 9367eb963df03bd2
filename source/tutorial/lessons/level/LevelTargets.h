#pragma once

#include "config/Ids.h"
#include "engine/scene/Node.h"

class ZQ_Customer;
class ZQ_DeviceTool;
class ZQ_Food;
class ZQ_FightRightItem;

// What lessons point at in the running level. Whatever isn't there is null; a missing slot or food is also one line in the log.
namespace LevelTargets
{
// Paths below the level's view.
inline constexpr char GoalIcon[] = "fight_ui/topbar/ani/ProgressBarG/iconAni/target_icon";
inline constexpr char GoalNumber[] = "fight_ui/topbar/ani/ProgressBarG/num_text";
inline constexpr char ModeCounter[] = "fight_ui/topbar/ani/mode/text"; // the time, or the guests who are still to come
inline constexpr char ConditionIcon[] = "fight_ui/topbar/ani/condition_icon";
inline constexpr char ComboTimer[] = "fight_ui/topbar/ani/commbo/proobj/time_bg";

Node* InView(const char* path);

ZQ_DeviceTool* FindSlot(int device); // its first one
ZQ_Food* FindFood(int food);
ZQ_FightRightItem* FindProp(Enum_CD0_GConfig_data prop); // its button in the props bar

bool IsThere(int food); // logs nothing

Node* ViewOf(const ZQ_DeviceTool& slot);
Node* ViewOf(const ZQ_Food& food); // where it lies
Node* ViewOf(const ZQ_Customer& customer);
} // namespace LevelTargets
