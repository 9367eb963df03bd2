/*
 * Ties the HUD to the map's life and puts its own steps and endings into the entry sequence. Once
 * the map is built the HUD prepares itself, and once it is entered the HUD runs the steps, then
 * one ending.
 */
#include "map/hub/MapMainUI.h"
#include "map/root/SMain.h"
#include "map/scene/GameMapScene.h"
#include "player/stores/ZQSaveManager.h"
#include "popups/rewards/LateRewards.h"
#include "popups/schedule/ActivityStatusManager.h"

PLUG_IN(Hub)
{
    SMain::onMapBuilt.Add("Hub", [] {
        if (MapMainUI* hub = MapMainUI::Instance()) hub->PrepareEntry();
    });
    SMain::onMapEntered.Add("Hub", [] {
        if (MapMainUI* hub = MapMainUI::Instance()) hub->ShowMainUIAndCheckMainProcess();
    });

    using namespace MapEntry;
    steps.Add("MainUI", {&MapMainUI::BringInMainUI, Input::Blocked});
    steps.Add("Collections", {&MapMainUI::CheckKeyAndActivityAnimation, Input::Blocked});
    steps.Add("SaveWarning", {[](MapMainUI&) { return ZQSaveManager::WarnUntilRead(); }});
    steps.Add("Energy", {&MapMainUI::CheckThewAnimation, Input::Blocked});
    steps.Add("Settlement", {[](MapMainUI&) { return ActivityStatusManager::Instance().CheckActivityStatus(); }});
    steps.Add("LateRewards", {[](MapMainUI&) { return LateRewards::Show(); }});
    steps.Add("Floats", {&MapMainUI::RefreshFloats, Input::Blocked});
    steps.Add("KitchenUnlock",
              {[](MapMainUI& hub) { return hub.CurrentGameMapScene().CheckKitchenUnlockAnimation(); }});
    // Endings are asked after the steps have run and nothing covers the screen, so isDue sees what
    // the steps have changed.
    endings.Add("Lessons", {.isDue = [](MapMainUI& hub) { return hub.CurrentGameMapScene().ExistUserGuide(); },
                            .run = &MapMainUI::ShowLesson});
    // The icon that is found converts to true and null to false; the run then searches for the
    // icon again.
    endings.Add("FloatGuide", {.isDue = &MapMainUI::FindFloatItemGuide, .run = &MapMainUI::CheckFloatItemGuide});
}
