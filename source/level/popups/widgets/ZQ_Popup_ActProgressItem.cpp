/*
 * Shows one step of a ladder of levels: its number, and one of three icons for a step behind, at
 * or ahead of the player's level. Updates and animated changes both end in SetState, which keeps
 * the stored state and the icons in agreement.
 */
#include "level/popups/widgets/ZQ_Popup_ActProgressItem.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentClass.h"

REGISTER_COMPONENT(ZQ_Popup_ActProgressItem);

void ZQ_Popup_ActProgressItem::Bind(Binder& b)
{
    b.Node("", m_Animator);
    b.Node("Text", m_Text);
    b.Node("IconY", m_IconY);
    b.Node("IconGray", m_IconGray);
    b.Node("IconGreen", m_IconGreen);
    b.Animation("", "yacht_itemscale");
}

void ZQ_Popup_ActProgressItem::OnUpdateUI(int lv, int shipLv)
{
    m_Text->SetText(std::to_string(lv));
    // With shipLv 5, step 4 turns green, step 5 yellow and step 6 gray.
    SetState(lv < shipLv ? State::Green : lv == shipLv ? State::Yellow : State::Gray);
}

void ZQ_Popup_ActProgressItem::PlayAniTo(State state)
{
    m_Animator->Play("yacht_itemscale", 0);
    SetState(state);
}

void ZQ_Popup_ActProgressItem::SetState(State state)
{
    m_ItemEnum = state;
    m_IconGray->SetActive(state == State::Gray);
    m_IconGreen->SetActive(state == State::Green);
    m_IconY->SetActive(state == State::Yellow);
}
