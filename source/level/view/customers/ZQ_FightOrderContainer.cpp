/*
 * Switches what one slot displays: the dish icon, the question mark, the price and the tick.
 * Covering a dish is refused unless it is still waiting, while uncovering it works in any state.
 */
#include "level/view/customers/ZQ_FightOrderContainer.h"

REGISTER_COMPONENT(ZQ_FightOrderContainer);

void ZQ_FightOrderContainer::Bind(Binder& b)
{
    b.Node("", m_Animator);
    b.Node("itemcontainer", Container);
    b.Node("tick_icon", TickIconAnimator);
    b.Node("TextPrice", m_TextPrice);
    b.Node("question", m_question);
    b.Animation("", "served");
    b.Animation("tick_icon", "tick_ani");
}

void ZQ_FightOrderContainer::Init()
{
    BindNode(*this, GetNode());
    Container->SetActive(true);
    m_question->SetActive(false);
}

// ShowQuestion(false) and ShowFood(true) pass without a look at the dish's flag, so a hidden dish
// is uncovered here although it is no longer waiting.
void ZQ_FightOrderContainer::OnTriggerGetFoodSync()
{
    TickIconAnimator->GetNode().SetActive(true);
    TickIconAnimator->Play("tick_ani", 0);
    m_Animator->Play("served", 0);
    ShowQuestion(false);
    ShowFood(true);
}

void ZQ_FightOrderContainer::ShowPrice(int coins)
{
    m_TextPrice->SetText(std::to_string(coins));
    m_TextPrice->GetNode().SetActive(true);
}

void ZQ_FightOrderContainer::ShowQuestion(bool show)
{
    if (!show || CanShowQuestion()) m_question->SetActive(show);
}

void ZQ_FightOrderContainer::ShowFood(bool show)
{
    if (show || CanShowQuestion()) Container->SetActive(show);
}
