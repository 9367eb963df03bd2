#include "events/season/wheel/WheelUIButton.h"

#include "events/season/state/SeasonActivityDataManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(WheelUIButton);

void WheelUIButton::Bind(Binder& b) { b.Node("reddot", m_redDot); }

void WheelUIButton::Created()
{
    BindNode(*this, GetNode());
    ZQEventDispatcher::AddEventAction(SeasonActivityDataManager::OnPlacementScoreChanged, this,
                                      &WheelUIButton::RefreshTipNode);
}

void WheelUIButton::RefreshTipNode() { m_redDot->SetActive(TheSeason().CanSpin()); }
