/*
 * Chooses the one picture that stands for a reward and shows it in a cell. A pass row either gets
 * a fixed picture or is turned into its bundle and handed to the other overload. When a reward is
 * collected, a copy of the cell plays the animation, so the cell itself can go on to its next
 * state.
 */
#include "events/passes/golden_ticket/page/GoldenRewardPropsItem.h"

#include "engine/assets/Sprite.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "player/rewards/ZQPropHelper.h"

REGISTER_COMPONENT(GoldenRewardPropsItem);

static constexpr const char *Activation = "Assets/Duviriz/Act_GoldenTicket/page/activation.png",
                            *SuperActivation = "Assets/Duviriz/Act_GoldenTicket/page/activation_super.png";

// A bundle with none of these leaves the cell as it was. Of several props only the first is shown.
void GoldenRewardPropsItem::UpdateItem(const CommomRewardData& reward)
{
    if (!reward.PropsDictionary.empty())
    {
        const auto [item, count] = *reward.PropsDictionary.begin();
        UpdatePropItem(item, count);
        if (ZQPropHelper::IsAlbumPackProp(item)) HideCountText();
    }
    else if (!reward.AvatarIds.empty())
        UpdateAvatar(reward.AvatarIds.front());
    else if (reward.diamond > 0)
        UpdateCurrencyItem(CurrencyType::DIAMOND, reward.diamond, Sign::With);
    else if (reward.coin > 0)
        UpdateCurrencyItem(CurrencyType::COIN, reward.coin, Sign::With);
}

void GoldenRewardPropsItem::UpdateItem(const GoldenTicketRewardConfig& row)
{
    constexpr float WithoutCard = 144;
    // The gift box is tested before the activation row, so a row that is both would show the box.
    const char* picture = GoldenTicketManager::IsGiftBoxRow(row)         ? "gift5"
                          : !row.IsActivation()                          ? nullptr
                          : ThePass().IsGoldenTicketSuperPackPurchased() ? SuperActivation
                                                                         : Activation;
    if (!picture) return UpdateItem(row.GetRewardData()); // not doubled: a badge says that
    UpdateSpriteItem(Sprite::Load(picture), 1);
    HideCountText();
    if (row.IsActivation()) SetIconSize(WithoutCard, WithoutCard);
}

Task<> GoldenRewardPropsItem::DoHideAnimation(CommomRewardData collected) const
{
    const Ref<Node> copy =
        &GetNode().Copy(&GetNode().GetInParents<Canvas>()->GetNode()); // out of the track, which crops it
    // Scale and position are set in world terms after the copy has its new parent, because the
    // canvas doesn't share the track's scale or offset.
    copy->SetWorldScale(GetNode().Parent()->WorldScale());
    copy->SetPosition(GetNode().Position());
    copy->GetOrAdd<CanvasGroup>().opacity = 1; // the cell's own has just gone, and comes back paler
    auto& shown = *copy->Get<GoldenRewardPropsItem>();
    shown.UpdateItem(collected);
    co_await shown.ShowFloatCollectionAnimation();
    // The copy can vanish with its canvas while the animation runs, so the Ref is tested before it
    // is destroyed.
    if (copy) copy->Destroy();
}
