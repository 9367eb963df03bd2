// The entry sequence: what MapMainUI does on each arrival at the world map.

#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/floats/FloatItem.h"
#include "map/floats/FloatPanel.h"
#include "map/hub/MapMainUI.h"
#include "map/progress/MapDataManager.h"
#include "map/scene/GameMapScene.h"
#include "player/stores/GUserData.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/dialogs/ZQUIDialogManager.h"

#include <algorithm>

namespace
{
// Guard: blocks input, but unlike an InputBlock it can be lifted by a lesson that needs a tap.
struct LiftableBlock
{
    LiftableBlock() { GlobalEventInterrupter::StarInterruptEvent(); }
    ~LiftableBlock() { GlobalEventInterrupter::StopInterruptEvent(); }
};

bool IsWaitingForTap()
{
    return !GlobalEventInterrupter::IsEventInterrupted() || !ZQUIDialogManager::IsIdle() ||
           ScheduleHooks::isScreenTaken();
}

void LogEntryFailure(const std::string& why) { ZQDebug::LogError("A step of the map's entry failed: " + why); }
} // namespace

// ---- the sequence

void MapMainUI::PrepareEntry()
{
    EndEntry();
    if (GameMapScene* map = GameMapScene::Find(); map && !MapDataManager::Instance().CurrentUserFightResultData)
        map->LocateToBlueLevel({});
    if (CurrencyBar* bar = CurrencyBar::Instance()) bar->StopThewUpdateAndAdjustThew();
}

void MapMainUI::ShowMainUIAndCheckMainProcess()
{
    EndEntry();
    m_entry = RunEntry();
}

void MapMainUI::EndEntry()
{
    if (m_entry.IsOver()) return;
    m_entry.End();
    m_step.End();
    PopupManager::Instance().ClearAllPopup();
}

Task<> MapMainUI::RunEntry()
{
    GameMapScene* map = GameMapScene::Find();
    if (map) map->EnableEscapePress = false;
    UpdatePrivilegeView();
    for (const MapEntry::Step& step : MapEntry::steps.Members()) co_await RunStep(step);
    if (CurrencyBar* bar = CurrencyBar::Instance()) bar->SetTouchEnable(true);

    if (const MapEntry::Ending* ending = FindDueEnding())
    {
        co_await RunStep({ending->run});
        co_return OnMainProcessComplete();
    }
    if (map) map->EnableEscapePress = true;
    co_await ProcessPopupAction();
    OnPopupActionComplete();
}

// It polls, because awaiting a step that gets cancelled would cancel the whole sequence.
Task<> MapMainUI::RunStep(MapEntry::Step step)
{
    std::optional<LiftableBlock> block;
    if (step.input == MapEntry::Input::Blocked) block.emplace();
    try
    {
        m_step = step.run(*this);
    }
    catch (const std::exception& error)
    {
        LogEntryFailure(error.what());
    }
    for (double blockedFor = 0; !m_step.IsOver(); co_await NextFrame())
    {
        if (block && IsWaitingForTap()) block.reset();
        if (block) blockedFor += std::min(Clock::UnscaledDelta(), Clock::LongestStep);
        if (blockedFor < MapEntry::LongestBlock) continue;
        LogEntryFailure("it doesn't end");
        m_step.End();
    }
    m_step = {}; // logs what it has thrown
}

const MapEntry::Ending* MapMainUI::FindDueEnding()
{
    for (const MapEntry::Ending& ending : MapEntry::endings.Members())
    {
        try
        {
            if (ending.isDue(*this)) return &ending;
        }
        catch (const std::exception& error)
        {
            LogEntryFailure(error.what());
        }
    }
    return nullptr;
}

// A popup that leads the player to a level clears the queue, and then this never ends.
Task<> MapMainUI::ProcessPopupAction()
{
    const Completion<bool> allDismissed;
    const auto onDismissed = [allDismissed](bool wasLast) {
        if (wasLast) allDismissed.Set(true);
    };
    PopupManager::Instance().ShowPopup(onDismissed, PopupManager::Position::None);
    co_await allDismissed;
}

void MapMainUI::OnPopupActionComplete()
{
    m_topFloatPanel->Show();
    OnMainProcessComplete();
}

void MapMainUI::OnMainProcessComplete() {}

// ---- its own steps

Task<> MapMainUI::CheckKeyAndActivityAnimation()
{
    std::vector<Task<>> animations;
    for (FloatItem* icon : Scene::Current().FindAll<FloatItem>())
        if (auto* collector = dynamic_cast<FloatItemCollectAnimationInterface*>(icon);
            collector && !icon->IsDestroyed())
            animations.push_back(collector->CheckCollectionAnimation());
    if (GameMapScene* map = GameMapScene::Find()) animations.push_back(map->CheckKeyAnimation());
    // An icon's animation is cancelled when its strip is rebuilt, and then counts as over.
    while (!std::ranges::all_of(animations, &Task<>::IsOver)) co_await NextFrame();
}

// Charges the energy that the last level has reserved. A won level has released it already.
Task<> MapMainUI::CheckThewAnimation()
{
    GUserData& player = GUserData::Instance();
    if (const int reserved = player.GetTempThewCostValue(); reserved > 0)
        ZQEventDispatcher::DoEventAction(GameEvents::AddEnergy, -reserved);
    player.ClearTempThewCostValue();

    CurrencyBar* bar = CurrencyBar::Instance();
    if (!bar) co_return;
    const Completion<bool> mayGoOn, hasBroken;
    bar->CheckBrokenAnimation([mayGoOn] { mayGoOn.Set(true); }, [hasBroken] { hasBroken.Set(true); });
    co_await mayGoOn;
    co_await hasBroken;
}

Task<> MapMainUI::RefreshFloats()
{
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    co_await NextFrame(); // the icons have their places by then, for a guide to point at
}

FloatItem* MapMainUI::FindFloatItemGuide() const
{
    const std::vector<FloatItem*> icons = Scene::Current().FindAll<FloatItem>();
    const auto found = std::ranges::find_if(icons, &FloatItem::NeedGuide);
    return found == icons.end() ? nullptr : *found;
}

Task<> MapMainUI::CheckFloatItemGuide()
{
    if (FloatItem* icon = FindFloatItemGuide()) co_await icon->ShowGuide();
}
