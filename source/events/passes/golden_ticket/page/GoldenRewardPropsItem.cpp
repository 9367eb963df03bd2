#include "events/passes/golden_ticket/page/GoldenRewardPropsItem.h"

#include "engine/assets/Sprite.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"

REGISTER_COMPONENT(GoldenRewardPropsItem);

void GoldenRewardPropsItem::UpdateItem(const CommomRewardData& reward)
{
    const CommomRewardData avatar{.AvatarIds = reward.AvatarIds}; // it stands for all that comes with it
    SetReward(avatar.AvatarIds.empty() ? reward : avatar);
}

void GoldenRewardPropsItem::UpdateItem(const GoldenTicketRewardConfig& row)
{
    if (GoldenTicketManager::IsGiftBoxRow(row))
    {
        UpdateSpriteItem(Sprite::Load("gift5"), 1);
        return HideCountText();
    }
    UpdateItem(row.IsActivation() ? ThePass().RewardOf(row) : row.GetRewardData()); // not doubled: a badge says that
}

Task<> GoldenRewardPropsItem::DoHideAnimation(CommomRewardData collected) const
{
    const Ref<Node> copy = &GetNode().Copy(GetNode().Parent());
    auto& shown = *copy->Get<GoldenRewardPropsItem>();
    shown.UpdateItem(collected);
    co_await shown.ShowFloatCollectionAnimation();
    if (copy) copy->Destroy();
}
