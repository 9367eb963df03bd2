#include "level/engine/run/LevelHooks.h"
#include "map/scene/MapSceneHooks.h"
#include "popups/currency/CurrencyHooks.h"
#include "presentation/input/ZQInputController.h"
#include "tutorial/overlay/ZQ_Guide.h"
#include "tutorial/screens/ZQ_GuideMap.h"
#include "ui/loading/SceneLoading.h"

static bool ShowGuide(int guide, Node& target, Action<bool> ended)
{
    return ZQ_ScreenGuide::Show({ZQ_ScreenGuide::Circle(&target)}, static_cast<Enum_CD2_1_Guide_gt>(guide), ended);
}

PLUG_IN(Tutorial)
{
    ZQInputController::isEscapeBlocked.Add("Tutorial", ZQ_Guide::Active);
    SceneLoading::onShow.Add("Tutorial", ZQ_Guide::HideNow); // what it points at is going away
    LevelHooks::isLessonShown.Add("Tutorial", ZQ_Guide::Active);
    MapSceneHooks::areLessonsOn.Add("Tutorial", ZQ_Guide::Enable);
    CurrencyHooks::showGuide.Add("Tutorial", ShowGuide);
}
