/*
 * Runs the steps of an arrival one at a time and holds the work that maps share: charging energy,
 * filling the icons and showing popups. RunStep keeps the current step in m_step, where EndStep
 * can cancel it. Work that reports through callbacks is turned into a task by awaiting a
 * Completion that the callback sets.
 */
#include "map/hub/MapArrival.h"

#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"
#include "framework/core/Guarded.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/floats/FloatPanel.h"
#include "player/stores/UserEnergy.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/schedule/ScreenTurn.h"
#include "presentation/input/GlobalEventInterrupter.h"

namespace
{
// Guard: blocks input, but unlike an InputBlock it can be lifted by a lesson that needs a tap.
struct LiftableBlock
{
    LiftableBlock() { GlobalEventInterrupter::StarInterruptEvent(); }
    ~LiftableBlock() { GlobalEventInterrupter::StopInterruptEvent(); }
};

// Either a lesson has lifted the interruption itself, or something covers the screen and needs an
// answer.
bool IsWaitingForTap() { return !GlobalEventInterrupter::IsEventInterrupted() || ScreenTurn::IsCovered(); }
} // namespace

// Polls the step, so that the player can answer a lesson, and no step blocks input for too long.
Task<> MapArrival::RunStep(std::function<Task<>()> step, MapEntry::Input input)
{
    std::optional<LiftableBlock> block;
    if (input == MapEntry::Input::Blocked) block.emplace();
    Guarded([&] { m_step = step(); });
    for (double blockedFor = 0; !m_step.IsOver(); co_await NextFrame())
    {
        // Lifted before the time is counted, and not set again in this step. A step that blocks
        // for 12 seconds and then opens a dialog stays at 12, so it never reaches the limit of 30,
        // however long the player takes.
        if (block && IsWaitingForTap()) block.reset();
        if (block) blockedFor += Clock::Delta();
        if (blockedFor < MapEntry::LongestBlock) continue;
        ZQDebug::LogError("A step of the map's entry failed: it doesn't end");
        m_step.End();
    }
    m_step = {}; // logs what it has thrown
}

Task<> MapArrival::ChargeReservedEnergy()
{
    UserEnergy& player = TheEnergy();
    if (const int reserved = player.GetTempThewCostValue(); reserved > 0)
        ZQEventDispatcher::DoEventAction(GameEvents::AddEnergy, -reserved);
    // Cleared after the charge, or the next arrival would charge the same energy again.
    player.ClearTempThewCostValue();

    CurrencyBar* bar = CurrencyBar::Instance();
    if (!bar) co_return;
    // The callbacks hold copies that share their state with these two, and the step ends only when
    // both have been set.
    const Completion<bool> mayGoOn, hasBroken;
    bar->CheckBrokenAnimation([mayGoOn] { mayGoOn.Set(true); }, [hasBroken] { hasBroken.Set(true); });
    co_await mayGoOn;
    co_await hasBroken;
}

Task<> MapArrival::CollectIntoFloats()
{
    std::vector<Task<>> strips;
    // The strips are all started before the first is awaited, so they collect side by side. Each
    // is guarded, so one that fails doesn't keep the rest from being awaited.
    for (FloatPanel* strip : Scene::Current().FindAll<FloatPanel>()) strips.push_back(strip->CollectIntoIcons());
    for (Task<>& strip : strips) co_await Guarded(std::move(strip));
}

Task<> MapArrival::ShowAutomaticPopups(PopupManager::Position position)
{
    const Completion<bool> allDismissed;
    const auto onDismissed = [allDismissed](bool wasLast) {
        if (wasLast) allDismissed.Set(true);
    };
    PopupManager::Instance().ShowPopup(onDismissed, position);
    co_await allDismissed;
}
