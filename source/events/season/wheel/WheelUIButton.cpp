/*
 * Keeps the red dot in step with CanSpin, at the start and on each score event. SeasonWheelDialog
 * raises that event too when it lays out its slots, as a new level can change the answer.
 */
#include "events/season/wheel/WheelUIButton.h"

#include "events/season/state/SeasonHarvest.h"
#include "events/season/state/SeasonWheel.h"
#include "framework/events/ZQEventDispatcher.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(WheelUIButton);

void WheelUIButton::Bind(Binder& b) { b.Node("reddot", m_redDot); }

void WheelUIButton::Created()
{
    BindNode(*this, GetNode());
    ZQEventDispatcher::AddEventAction(SeasonHarvest::OnPlacementScoreChanged, this, &WheelUIButton::RefreshTipNode);
}

void WheelUIButton::RefreshTipNode() { m_redDot->SetActive(TheSeasonWheel().CanSpin()); }
