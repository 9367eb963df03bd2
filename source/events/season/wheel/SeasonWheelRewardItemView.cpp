/*
 * Shows one slot of the wheel, either a reward item or the ball, and keeps a pointer to its config
 * row. SetData must come first, since it binds the nodes and sets the row that UpdateView reads.
 * After a win UpdateView alone is enough, because it asks the row for its stored state again.
 */
#include "events/season/wheel/SeasonWheelRewardItemView.h"

#include "engine/animation/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "events/season/wheel/SeasonWheelConfig.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "player/rewards/CommomRewardData.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(SeasonWheelRewardItemView);

void SeasonWheelRewardItemView::Bind(Binder& b)
{
    b.Node("content", m_content);
    b.Node("content/item", m_item);
    b.Node("content/ball", m_ball);
    b.Node("light", m_light);
    b.Node("mask", m_mask);
}

void SeasonWheelRewardItemView::SetData(const SeasonWheelConfig& slot)
{
    constexpr float IconSize = 75;
    BindNodeAndEvent(*this, GetNode());
    m_prize = &slot;
    // A ball slot has no item to fill; UpdateView hides the item there.
    if (!slot.upgrade) m_item->SetReward(slot.GetRewardData());
    m_item->SetIconSize(IconSize, IconSize);
    UpdateView();
}

void SeasonWheelRewardItemView::UpdateView()
{
    constexpr float Won = 0.4f;
    const bool isWon = m_prize->IsAwardObtained();
    m_mask->SetActive(isWon);
    m_content->opacity = isWon ? Won : 1;
    m_ball->SetActive(m_prize->upgrade);
    m_item->GetNode().SetActive(!m_prize->upgrade);
}

void SeasonWheelRewardItemView::KeepTickUpright(float wheelRotation)
{
    // The mask inherits both rotations and takes both back. With the wheel at -90 and the slot at
    // 45 it gets 90 - 45 = 45, and the three add up to 0.
    m_mask->SetRotation(-wheelRotation - GetNode().Rotation().z);
}

Task<> SeasonWheelRewardItemView::ShowLight()
{
    m_light->SetBool("ShowLight", true);
    co_await ZQAnimatorExt::WhilePlaying(m_light, "light_in");
}

void SeasonWheelRewardItemView::RemoveLight() { m_light->SetBool("ShowLight", false); }
