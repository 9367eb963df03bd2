/*
 * Carries what event maps have in common from their creation to the way back. Created binds the
 * nodes, holds the currency bar still and waits for the loading screen to go; then the right panel
 * appears and the event's own Arrive runs, after which the bar takes taps again. Leaving by the
 * button, by Escape or by destruction goes through EndArrival, so that no step of the arrival
 * outlives the map. Two schedule hooks let code elsewhere ask for the map or its next level
 * without knowing the event.
 */
#include "map/event/EventMapScene.h"

#include "engine/scene/Scene.h"
#include "framework/core/Guarded.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/event/EventLevelItem.h"
#include "map/floats/FloatPanel.h"
#include "map/root/SceneSwitcher.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "presentation/camera/ActCameraController.h"
#include "ui/binding/Binder.h"
#include "ui/dialogs/ZQUIDialogManager.h"

PLUG_IN(EventMap)
{
    ScheduleHooks::leadToNextLevel.Add("EventMap", [] {
        auto* map = Scene::Current().Find<EventMapScene>();
        if (map) map->OpenLevelPopup();
        // Tells the caller whether an event's map was there to take the request.
        return map != nullptr;
    });
    ScheduleHooks::isEventMapShown.Add("EventMap", [] { return Scene::Current().Find<EventMapScene>() != nullptr; });
}

void EventMapScene::Bind(Binder& b)
{
    b.Node("UI/content/btnQ", m_ButtonTips);
    b.Node("Scene/Map/levelContainer", lvItemContainer);
    b.Node("UI/content/menu/float_panel_right", _rightFloatPanel);
    b.Button("UI/content/btnReturn", this, &EventMapScene::OnReturnClicked);
    b.Button("UI/content/btnQ", [this] { OnTipsClicked(); });
}

void EventMapScene::Created()
{
    BindNodeAndEvent(*this, GetNode());
    if (CurrencyBar* bar = CurrencyBar::Instance())
    {
        bar->SetDefaultState(CurrencyType::ALL);
        // Taps stay off until EnableCurrencyBar, which RunArrival calls at the latest.
        bar->SetTouchEnable(false);
        bar->StopThewUpdateAndAdjustThew(); // until ChargeReservedEnergy
    }
    ZQEventDispatcher::AddEventAction(GameEvents::MainSceneLoadingRemoved, this, &EventMapScene::OnLoadingRemoved);
}

void EventMapScene::Started()
{
    // A touch anywhere that the camera notices hides the bubble over a reward.
    if (ActCameraController* camera = ActCameraController::Instance()) camera->TouchDownCallback = RemoveTips;
    ZQInputController::AddEscapeListener(this);
}

void EventMapScene::Destroyed()
{
    EndArrival();
    ZQInputController::RemoveEscapeListener(this);
    // Needed for a map that goes before the loading screen does, as OnLoadingRemoved would
    // otherwise be called on a destroyed scene.
    ZQEventDispatcher::RemoveEventAction(GameEvents::MainSceneLoadingRemoved, this, &EventMapScene::OnLoadingRemoved);
}

// ---- the arrival

void EventMapScene::OnLoadingRemoved()
{
    // Removes itself first, so a later loading screen doesn't start the arrival a second time.
    ZQEventDispatcher::RemoveEventAction(GameEvents::MainSceneLoadingRemoved, this, &EventMapScene::OnLoadingRemoved);
    if (_rightFloatPanel) _rightFloatPanel->Show();
    RunArrival();
}

Task<> EventMapScene::RunArrival()
{
    co_await Guarded(Arrive());
    // Harmless if Arrive has enabled the bar already: it just sets the same state again.
    EnableCurrencyBar();
}

// Or it would go on behind the loading screen, and its next page would open above a level.
void EventMapScene::EndArrival()
{
    // Runs twice when the player returns, once for the tap and once when the node is destroyed, so
    // each step here must bear being repeated.
    EndStep();
    EndTasks();
    PopupManager::Instance().ClearAllPopup();
}

void EventMapScene::EnableCurrencyBar()
{
    if (CurrencyBar* bar = CurrencyBar::Instance()) bar->SetTouchEnable(true);
}

// ---- the level nodes

void EventMapScene::UpdateLevels()
{
    for (EventLevelItem* item : LevelItems()) item->UpdateView();
}

std::vector<EventLevelItem*> EventMapScene::LevelItems() const
{
    // Without a container the list is empty, and callers can loop over it without a test.
    return lvItemContainer ? lvItemContainer->AllBelow<EventLevelItem>(Node::Which::All)
                           : std::vector<EventLevelItem*>();
}

EventLevelItem* EventMapScene::FindLevelItem(int level) const
{
    // If two items carry the same level, the first one found is taken.
    for (EventLevelItem* item : LevelItems())
        if (item->Level() == level) return item;
    ZQDebug::Log(Format("The event's map has no level {0}", level));
    return nullptr;
}

// ---- leaving

void EventMapScene::Leave()
{
    // Does nothing when no event map is shown.
    if (const auto* map = Scene::Current().Find<EventMapScene>()) map->GetNode().Destroy();
}

void EventMapScene::OnReturnClicked()
{
    // The arrival ends before the dialogs close, or its next step could open another one behind
    // them.
    EndArrival();
    ZQUIDialogManager::OnCloseAllDialog();
    // The map isn't destroyed here. Its destruction is handed to the switcher as an action, so it
    // stands until that is called.
    SceneSwitcher::LoadingMainScene({&GetNode(), &Node::Destroy});
}

bool EventMapScene::OnEscapePressed()
{
    OnReturnClicked();
    // The key counts as handled, as this map has answered it.
    return true;
}

void EventMapScene::RemoveTips() { ZQCommonRewardTips::HideTips(); }
