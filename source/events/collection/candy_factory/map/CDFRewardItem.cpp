#include "events/collection/candy_factory/map/CDFRewardItem.h"

#include "engine/animation/Animator.h"
#include "framework/scene/ZQAnimatorExt.h"

REGISTER_COMPONENT(CDFRewardItem);

Animator& CDFRewardItem::TheAnimator() const { return GetNode().GetOrAdd<Animator>(); }
Task<> CDFRewardItem::ShowInAnimation() { co_await ZQAnimatorExt::PlayAsync(TheAnimator(), "props_in"); }
Task<> CDFRewardItem::ShowOutAnimation() { co_await ZQAnimatorExt::PlayAsync(TheAnimator(), "props_out"); }
Task<> CDFRewardItem::ShowJump() { co_await ZQAnimatorExt::PlayAsync(TheAnimator(), "props_collect"); }
