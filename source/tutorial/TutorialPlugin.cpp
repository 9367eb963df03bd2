#include "level/engine/run/LevelHooks.h"
#include "presentation/input/ZQInputController.h"
#include "tutorial/overlay/ZQ_Guide.h"
#include "ui/loading/SceneLoading.h"

PLUG_IN(Tutorial)
{
    ZQInputController::isEscapeBlocked.Add("Tutorial", ZQ_Guide::Active);
    SceneLoading::onShow.Add("Tutorial", ZQ_Guide::HideNow); // what it points at is going away
    LevelHooks::isLessonShown.Add("Tutorial", ZQ_Guide::Active);
}
