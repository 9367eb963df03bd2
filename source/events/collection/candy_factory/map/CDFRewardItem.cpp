/*
 * Plays the reward cell's clips on its node's animator, which is added if the node has none. The
 * entrance and the exit leave the cell usable, while collecting strips the plate, sets the icon's
 * size and finally destroys the node.
 */
#include "events/collection/candy_factory/map/CDFRewardItem.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "framework/scene/ZQAnimatorExt.h"

REGISTER_COMPONENT(CDFRewardItem);

Animator& CDFRewardItem::TheAnimator() const { return GetNode().GetOrAdd<Animator>(); }
Task<> CDFRewardItem::ShowInAnimation() { co_await ZQAnimatorExt::PlayAsync(TheAnimator(), "props_in"); }
Task<> CDFRewardItem::ShowOutAnimation() { co_await ZQAnimatorExt::PlayAsync(TheAnimator(), "props_out"); }

Task<> CDFRewardItem::ShowCollectAnimation(float /*aniNodeScale*/, Cell /*cell*/)
{
    constexpr float IconSize = 100;
    constexpr int LastLook = 300;
    if (Node* plate = GetNode().Find("icon/bg")) plate->Get<Image>()->SetEnabled(false);
    SetIconSize(IconSize, IconSize);
    co_await ZQAnimatorExt::PlayAsync(TheAnimator(), "props_collect");
    co_await Delay(LastLook);
    // This component goes with its node, so nothing after this may use its members.
    GetNode().Destroy();
}
