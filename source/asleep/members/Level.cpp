/*
 * Plays the animations of bought items, customers and cooking devices, and imitates touches.
 * SimTouchDownAnimation is the shared press and release: some callers await it before they report
 * the touch, others start it and go on. A purchase creates one flying icon per copy, which gets
 * its sprite first and its path and scales afterwards.
 */
#include "engine/base/Random.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "level/engine/cooking/ZQ_DeviceTool.h"
#include "level/popups/boosters/ZQ_Com_Item.h"
#include "level/popups/boosters/ZQ_Com_ItemBuyAni.h"
#include "level/view/customers/ZQ_FightCustomerAnimator.h"
#include "level/view/events/ZQ_FightOrderActIconContainer.h"
#include "level/view/kitchen/ZQ_FightTouchGameObject.h"
#include "level/view/kitchen/ZQ_MonoDeviceParts.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"

Task<> ZQ_Com_Item::StartBuyItemAnimation(Vec2 start, int count)
{
    constexpr int MillisecondsApart = 350;
    constexpr float Speed = 2;
    // Three copies start at about 0, 350 and 700 ms. The sprite is tested in each round, because
    // it may have changed during the wait; without one the flights stop.
    for (int copy = 0; copy < count && m_Item_props_icon->GetSprite(); copy++)
    {
        auto& flight = Node::New("ItemBuyAni").Add<ZQ_Com_ItemBuyAni>();
        flight.SetIcon(m_Item_props_icon->GetSprite());
        flight.FlyTo(GetNode(), start, GetNode(), Speed);
        co_await Delay(MillisecondsApart);
    }
}

void ZQ_FightCustomerAnimator::UpdateAngryInit()
{
    EnsureInitialized();
    // The exchange stores the new mood and returns the old one, so a repeated call doesn't start
    // the loop again.
    if (std::exchange(m_mood, Mood::Angry) != Mood::Angry) Loop(&CF0_6::angry);
}

Task<> ZQ_FightTouchGameObject::SimTouchDown()
{
    co_await SimTouchDownAnimation();
    m_TouchDownCallback();
}

void ZQ_DeviceTool::OnSimTouchDown()
{
    // The press animation isn't awaited on this path, so OnTouchDown follows without waiting for
    // the release.
    if (m_ToolObject) m_ToolObject->OnSimTouchDown();
    OnTouchDown();
}

void ZQ_MonoDeviceTool::OnSimTouchDown()
{
    if (Touch()) Touch()->SimTouchDownAnimation();
}

void ZQ_Com_ItemBuyAni::SetIcon(const Sprite* sprite)
{
    Image& image = GetNode().GetOrAdd<Image>();
    image.SetSprite(sprite);
    image.SetNativeSize();
    // The flying icon must not take touches meant for what lies below it.
    image.SetCatchesTouches(false);
}

void ZQ_Com_ItemBuyAni::FlyTo(Node& parent, Vec2 start, const Node& target, float speed)
{
    constexpr int AbovePopups = 100;
    Node& node = GetNode();
    node.SetParent(&parent);
    node.SetLayer(parent.GetLayer());
    node.SetPosition(start);
    node.GetOrAdd<Canvas>().SetOrder(AbovePopups);
    SetTarget(target, start, start, speed);
    const Vec2 scale = node.WorldScale();
    // Read after SetParent, because the world scale depends on the parent. With both scales at 1
    // the steps are 1, 1.5, 1.5 and 0.6, so the icon swells and then shrinks into the target.
    m_scales = {scale, scale * 1.5f, scale * 1.5f, target.WorldScale() * 0.6f};
}

Task<> ZQ_MonoDevice_Status_MoveFood::PlayAnimation(Action<> callback)
{
    Animator* animator = GetNode().Get<Animator>();
    // Without an animator or an animation name the callback comes at once, so a caller that waits
    // for it isn't left hanging.
    if (animator && !AniName.empty()) co_await ZQAnimatorExt::PlayAsync(*animator, AniName);
    callback();
}

Task<> ZQ_FightTouchGameObject::SimTouch()
{
    co_await SimTouchDownAnimation();
    // Cleared after the press and before OnTouched, which therefore starts with the flag unset.
    m_Touched = false;
    OnTouched();
}

Task<> ZQ_FightTouchGameObject::SimTouchDownAnimation()
{
    constexpr int ShortestPress = 50, LongestPress = 100; // milliseconds
    AnimateTo(TouchScaleMul);
    if (m_EnableTouchScaleAni) GetNode().SetScale(Vec2{CurrentScaleX, CurrentScaleY});
    co_await Delay(Random::visuals.Int(ShortestPress, LongestPress));
    AnimateTo(0);
}
