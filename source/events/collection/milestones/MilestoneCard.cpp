/*
 * Fills one card of the strip from a milestone's level and flags. Bind finds the nodes and has to
 * run before Show, which sets the texts and the reward and switches the other nodes. Show turns
 * each of those nodes on or off explicitly, so nothing is left over when a card is shown again.
 */
#include "events/collection/milestones/MilestoneCard.h"

#include "engine/ui/Text.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/Binder.h"

Vec2 MilestoneCard::GetTipPosition() const { return m_tip->Position().xy(); }

void MilestoneCard::Bind(Binder& b)
{
    b.Node("dot/level", m_level);
    b.Node("content/propsItem", m_reward);
    b.Node("content/mask", m_taken);
    b.Node("dot/bg_begin", m_begin);
    b.Node("dot/bg_normal", m_normal);
    b.Node("dot/bg_end", m_end);
    b.Node("dot/purple", m_purple);
    b.Node("dot/green", m_green);
    b.Node("dot/light", m_light);
    b.Node("lock", m_lock);
    b.Node("tipPosition", m_tip);
}

void MilestoneCard::Show(const Milestone& milestone, const CommomRewardData& reward)
{
    const bool isFirst = milestone.level == 1;
    m_level->SetText(std::to_string(milestone.level));
    m_reward->SetReward(reward);
    m_lock->SetActive(!milestone.isReached);
    m_taken->SetActive(milestone.isTaken);
    m_green->SetActive(milestone.isTaken);
    m_purple->SetActive(!milestone.isTaken);
    m_light->SetActive(milestone.isNext);
    // One piece of track is on at a time. Level 1 takes the beginning even when it is also the
    // last.
    m_begin->SetActive(isFirst);
    m_normal->SetActive(!isFirst && !milestone.isLast);
    m_end->SetActive(!isFirst && milestone.isLast);
}
