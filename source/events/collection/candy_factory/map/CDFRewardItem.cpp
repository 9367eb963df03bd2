#include "events/collection/candy_factory/map/CDFRewardItem.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "player/rewards/ZQRewardHelper.h"

REGISTER_COMPONENT(CDFRewardItem);

void CDFRewardItem::AssignNodes()
{
    ZQRewardItem::AssignNodes();
    if (m_propsCountText) return;
    if (Node* count = GetNode().Find("icon/bg/num")) m_propsCountText = count->Get<Text>();
}

void CDFRewardItem::ShowReward(const CommomRewardData& reward)
{
    const std::vector<RewardObject> entries = ZQRewardHelper::BuildRewardList(reward);
    if (entries.empty()) return;
    SetReward(entries.front());
    const bool hasCount = ItemType() != RewardItemType::AlbumPack && ItemType() != RewardItemType::Avatar;
    if (Node* plate = GetNode().Find("icon/bg")) plate->SetActive(hasCount);
}

Animator& CDFRewardItem::TheAnimator() const { return GetNode().GetOrAdd<Animator>(); }
Task<> CDFRewardItem::ShowInAnimation() { co_await ZQAnimatorExt::PlayAsync(TheAnimator(), "props_in"); }
Task<> CDFRewardItem::ShowOutAnimation() { co_await ZQAnimatorExt::PlayAsync(TheAnimator(), "props_out"); }

Task<> CDFRewardItem::ShowCollectAnimation(float aniNodeScale, Cell cell)
{
    co_await ZQAnimatorExt::PlayAsync(TheAnimator(), "props_collect");
    co_await ZQRewardItem::ShowCollectAnimation(aniNodeScale, cell);
}
