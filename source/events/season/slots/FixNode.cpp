/*
 * Shows a decoration's price and passes on a tap, either to the slot's callback or to
 * FixFailedDialog. SetData stores the task and draws it; later changes of the star count redraw it
 * through the event.
 */
#include "events/season/slots/FixNode.h"

#include "engine/ui/Text.h"
#include "events/season/slots/FixFailedDialog.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(KitchenTouchedProp);
REGISTER_COMPONENT(FixNode);

void KitchenTouchedProp::OnTouchCancel()
{
    if (m_Touched) m_ToucheUpCallback();
    ZQTouchAbleGameObject::OnTouchCancel();
}

void KitchenTouchedProp::OnTouchUp()
{
    if (m_Touched) m_ToucheUpCallback();
    ZQTouchAbleGameObject::OnTouchUp();
}

void FixNode::Bind(Binder& b)
{
    b.Node("", _touchNode);
    b.Node("bg_green", _bgGreen);
    b.Node("bg_brown", _bgBrown);
    b.Node("number", _text);
}

void FixNode::AssignNodes()
{
    // Created and SetData both come here. The exchange lets only the first through, so the tag
    // subscribes to the star event once.
    if (std::exchange(_bIsAssigned, true)) return;
    BindNode(*this, GetNode());
    _touchNode->SetTouchedCallbackAction({this, &FixNode::OnItemTouched});
    ZQEventDispatcher::AddEventAction(SeasonActivityDataManager::OnStarValueChangedAction, this,
                                      &FixNode::OnStarStatusChanged);
}

void FixNode::SetData(const DecorationConfig& task, Action<const DecorationConfig&> touchedCallback)
{
    AssignNodes();
    _cfg = &task;
    _itemClickCallback = std::move(touchedCallback);
    UpdateView();
}

void FixNode::UpdateView()
{
    // The tag listens from its creation on, so a star event may arrive before there is a task.
    if (!_cfg) return;
    // Having exactly the price is enough: at a cost of 3, 3 stars make it green and 2 brown.
    const bool isAffordable = TheSeason().GetCurrentUserStar() >= _cfg->costStar;
    _text->SetText(std::to_string(_cfg->costStar));
    _bgGreen->SetActive(isAffordable);
    _bgBrown->SetActive(!isAffordable);
}

void FixNode::OnItemTouched()
{
    if (!_cfg) return;
    // Goes by the colour on display, so a tap does what the player sees.
    if (_bgGreen->IsActive())
        _itemClickCallback(*_cfg);
    else
        FixFailedDialog::Show(*_cfg);
}
