/*
 * Creates the unlock effect from its template, plays its animation and sound, and removes it
 * again, while the code that asked for it waits for the node to disappear.
 */
#include "map/unlock/KitchenUnlockAnimationNode.h"

#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_COMPONENT(KitchenUnlockAnimationNode);

Task<> KitchenUnlockAnimationNode::ShowAnimation()
{
    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(Prefab);
    if (!prefab) co_return ZQDebug::LogError(std::string("资源加载失败=====>") + Prefab);
    // The Ref turns null when Play destroys the node, which ends the wait below; it does so too if
    // something else removes the effect.
    const Ref<KitchenUnlockAnimationNode> effect = &prefab->Instantiate().GetOrAdd<KitchenUnlockAnimationNode>();
    while (effect) co_await NextFrame();
}

Task<> KitchenUnlockAnimationNode::Play()
{
    constexpr float UntilTheLockOpens = 1;
    const Node* stage = GetNode().Find("bg/ani");
    const Ref<Animator> animator = stage ? stage->Get<Animator>() : nullptr;
    if (animator) animator->SetTrigger(ANI_ID_SHOW);
    // The sound is timed by the clock, not by the animation, so the two have to be changed
    // together.
    co_await Seconds(UntilTheLockOpens);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::NewRestaurantOpened);
    co_await ZQAnimatorExt::WhilePlaying(animator, Unlocks);
    GetNode().Destroy();
}
