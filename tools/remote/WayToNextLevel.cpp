/*
 * Plays the way from a won level or the map to a Play button that answers, and records each tap
 * with its time and the wait before it. Go runs the frames, feeds them to m_waiting, and once the
 * game has been free for a moment taps what WayOn picks from the targets on screen.
 */
#include "WayToNextLevel.h"

#include "Driver.h"
#include "Finger.h"
#include "View.h"
#include "engine/animation/Animator.h"
#include "engine/drawing/Screen.h"
#include "engine/input/EventSystem.h"
#include "engine/time/Clock.h"
#include "engine/ui/Image.h"
#include "level/popups/start/ZQ_Popup_Level.h"
#include "popups/schedule/ScreenTurn.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "services/AdsManager.h"
#include "ui/dialogs/ZQUIDialogManager.h"

#include <algorithm>

namespace
{
constexpr const char *Continue = "btn_group/btn_continue/btn", *Play = "ZQ_Popup_Level/Bg/BtnGroup/btn_play";

bool Answers(const char* path)
{
    Node* button = View::Find(path);
    return button && !GlobalEventInterrupter::IsEventInterrupted() && !Finger::Obstacle(*button);
}

bool DoesPlayAnswer()
{
    const auto popup = ZQUIDialogManager::GetDialog<ZQ_Popup_Level>();
    // The button may be found while the popup is still opening, so its state is checked too.
    return popup && popup->State() == ZQUIDialogState::OnShowed && Answers(Play);
}

bool IsExit(Node* button) { return button->Name() == "btn_close" || button->Name() == "btn_return"; }
bool IsGreen(Node* button)
{
    const Image* face = button->Get<Image>();
    // A shown part named "symbol" marks a price, and such a button is no way on.
    const bool hasPrice = std::ranges::count(View::ShownNodes(button), "symbol", &Node::Name) > 0;
    return face && face->GetSprite() && face->GetSprite()->Name() == "btn_green" && !hasPrice;
}
// Behind a full box there is no next level yet.
bool IsWayOnMap(Node* target) { return target->Name() == "stageGift" || WayToNextLevel::IsNextLevel(*target); }

// Out of what has come up, or through it; on the map, into the next level. Else anywhere, as some rewards want it.
Node* WayOn()
{
    const std::vector<Node*> targets = Finger::Targets();
    // The kinds are tried in turn over all targets, so an exit wins over a green button, wherever
    // they stand in the list.
    for (const auto isWayOn : {IsExit, IsGreen, IsWayOnMap})
        if (const auto found = std::ranges::find_if(targets, isWayOn); found != targets.end()) return *found;
    return nullptr;
}
} // namespace

bool WayToNextLevel::IsNextLevel(const Node& target)
{
    const Node *icon = target.Find("icon"), *pink = icon ? icon->Find("pink") : nullptr;
    const Animator* animator = icon && target.Name() == "touchNode" ? icon->Get<Animator>() : nullptr;
    const bool shakes = animator && animator->CurrentState().name == "item_shake_standby";
    return shakes && !(pink && pink->IsActive());
}

bool WayToNextLevel::CanBegin() { return Answers(Continue); }

void WayToNextLevel::TapOn(Node* button)
{
    const Vec2 lowerEdge{Screen::Size().x / 2, Screen::Size().y / 24};
    const Vec2 point = button ? View::CenterOnScreen(*button) : lowerEdge;
    const Node* touched = button ? button : EventSystem::HitAt(point).node;
    // The total only grows, so the difference is the wait since the last tap: totals of 1.2 and
    // then 3 give 1.2 and 1.8.
    const double waited = m_waiting.Total() - std::exchange(m_waitedBefore, m_waiting.Total());
    m_taps.push_back({Clock::Now() - m_start, waited, touched ? View::PathOf(*touched) : "nothing"});
    Finger::Tap(point);
}

bool WayToNextLevel::Go(double patience)
{
    constexpr double Reaction = 0.25, LongestLook = 1.5; // at a map that may still open the level
    Driver& driver = Driver::Current();
    m_start = Clock::Now();
    if (CanBegin()) TapOn(&View::Get(Continue));

    for (double busyAt = Clock::Now(); !DoesPlayAnswer();)
    {
        // Stands before the lessons, so that the time they take counts against his patience too.
        if (Clock::Now() > m_start + patience) return false;
        if (m_learner.Follow()) continue;
        driver.NextFrame();
        m_waiting.AddFrame();
        // Moving the start along with the ad keeps its time out of both the patience and
        // m_seconds.
        if (libmediation::AdsManager::Instance().isShowing()) m_start += Clock::UnscaledDelta();
        if (!m_waiting.IsOver()) busyAt = Clock::Now();
        // busyAt moves on with each blocked frame, so this measures unbroken free time.
        if (Clock::Now() < busyAt + (ScreenTurn::IsCovered() ? Reaction : LongestLook)) continue;
        // Null if nothing fits; TapOn then taps near the lower edge, at (720, 30) on a 1440x720
        // screen.
        TapOn(WayOn());
        busyAt = Clock::Now();
    }
    m_seconds = Clock::Now() - m_start;
    return true;
}
