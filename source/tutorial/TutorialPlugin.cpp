/*
 * Puts the guide overlay in touch with the rest of the game. The registration hands the overlay's
 * functions to hooks of the input, loading, level, map and currency code, and lists the overlay
 * among the screens of the map stage. Two small adapters serve it: one turns a plain number and a
 * node into a guide with a hole around that node, the other opens a sample guide at the map's page
 * button.
 */
#include "level/engine/run/LevelHooks.h"
#include "map/items/MapMarkers.h"
#include "map/scene/MapSceneHooks.h"
#include "player/stores/GUserGuideData.h"
#include "popups/currency/CurrencyHooks.h"
#include "presentation/input/ZQInputController.h"
#include "tutorial/overlay/ZQ_Guide.h"
#include "tutorial/screens/ZQ_GuideMap.h"
#include "ui/loading/SceneLoading.h"
#include "ui/registry/Screens.h"

static bool ShowGuide(int number, Node& target, Action<bool> ended)
{
    using Guide = Enum_CD2_1_Guide_gt;
    const auto guide = static_cast<Guide>(number);
    // Two guides get a rounded rectangle around their target; any other number gets a circle.
    const bool fillsItsCorners = guide == Guide::SeasonCropLand || guide == Guide::FirstPickaxes;
    const ZQGuideCfg hole = fillsItsCorners ? ZQ_ScreenGuide::RoundedRect(&target) : ZQ_ScreenGuide::Circle(&target);
    return ZQ_ScreenGuide::Show({hole}, guide, std::move(ended));
}

static Task<> ShowSample()
{
    const auto* button = Scene::Current().Find<ButtonToChoosePage>();
    ZQ_Guide::SetOff(false);
    // Without the button the && stops before the await, so nothing is loaded.
    if (button && co_await GUserGuideData::Instance().Init())
        ZQ_GuideMap::Show(&button->GetNode(), Enum_CD2_1_Guide_gt::WorldButton);
}

PLUG_IN(Tutorial)
{
    ZQInputController::isEscapeBlocked.Add("Tutorial", ZQ_Guide::Active);
    SceneLoading::onShow.Add("Tutorial", ZQ_Guide::HideNow); // what it points at is going away
    Screens::Add({.name = "ZQ_Guide",
                  .stage = Screens::Map,
                  .show = ShowSample,
                  .find = Screens::RootWith<ZQ_Guide>,
                  .hide = ZQ_Guide::HideNow});
    LevelHooks::isLessonShown.Add("Tutorial", ZQ_Guide::Active);
    LevelHooks::isStepShown.Add("Tutorial", ZQ_Guide::IsActive);
    MapSceneHooks::areLessonsOn.Add("Tutorial", ZQ_Guide::Enable);
    CurrencyHooks::showGuide.Add("Tutorial", ShowGuide);
}
