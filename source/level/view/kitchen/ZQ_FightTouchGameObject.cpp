/*
 * Turns pointer events into taps and a scale animation. A press runs its callback first and is
 * counted after it, while the release reports a single tap. Both only set a target scale;
 * OnUpdateAnimation moves the node towards it and copies the result to the linked nodes.
 */
#include "level/view/kitchen/ZQ_FightTouchGameObject.h"

#include "engine/time/Clock.h"
#include "level/engine/run/ZQ_FightManager.h"

void ZQ_FightTouchGameObject::Describe(Description<ZQ_FightTouchGameObject>& is)
{
    is.Field("scales", &ZQ_FightTouchGameObject::m_EnableTouchScaleAni);
}
REGISTER_COMPONENT(ZQ_MonoDeviceTouch);
REGISTER_COMPONENT(ZQ_MonoFoodItemTouch);

// ---- a press

void ZQ_FightTouchGameObject::OnTouchDown()
{
    if (TheLevel().FightState() != ZQ_FightState::Start) return;
    m_Touched = true;
    AnimateTo(TouchScaleMul);
    // Takes the first step now, so the press shows before the next Update.
    OnUpdateAnimation();
    m_TouchDownCallback();

    // Presses during a long frame come one right after the other, however slow they were.
    if (Clock::UnscaledDelta() >= m_taps.window) ResetTouchCount();
    const int tap = m_taps.Count(Clock::Now());
    if (tap == 2) OnTouchedDouble();
    if (tap == 3) OnTouchedTreble();
    // The request is met only after the count, so this press can still complete a double tap, but
    // the next one starts afresh.
    if (std::exchange(m_NeedResetTouchCount, false)) m_taps.count = 0;
}

void ZQ_FightTouchGameObject::OnTouchUp()
{
    // The flag is unset when the press came outside play or the pointer has left, so such a
    // release is no tap.
    if (std::exchange(m_Touched, false)) OnTouched();
    AnimateTo(0);
}

void ZQ_FightTouchGameObject::OnTouchCancel()
{
    m_Touched = false;
    AnimateTo(0);
}

// ---- the scale animation

void ZQ_FightTouchGameObject::AnimateTo(float enlargement)
{
    CurrentScaleX = DefaultScaleX + enlargement;
    CurrentScaleY = DefaultScaleY + enlargement;
    m_TouchAni = true;
}

void ZQ_FightTouchGameObject::OnUpdateAnimation()
{
    if (!m_TouchAni || !m_EnableTouchScaleAni) return;
    constexpr float GrowSpeed = 50, ShrinkSpeed = 26, Tolerance = 0.001f;
    Node& animated = m_LinkedAniTransform ? *m_LinkedAniTransform : GetNode();
    const Vec2 scale = animated.Scale(), target{CurrentScaleX, CurrentScaleY};
    // The clamp keeps a long frame from overshooting: growing for 0.01 s covers half the remaining
    // way, and 0.1 s would give 5 but counts as 1.
    const Vec2 next = Lerp(scale, target, Clamp01(Clock::Delta() * (scale.x < target.x ? GrowSpeed : ShrinkSpeed)));
    m_TouchAni = std::abs(next.x - target.x) > Tolerance || std::abs(next.y - target.y) > Tolerance;

    animated.SetScale(m_TouchAni ? next : target);
    for (const Ref<Node>& linked : m_LinkedAniTransforms)
        if (linked) linked->SetScale(animated.Scale());
}

void ZQ_MonoDeviceTouch::BindScale(int deviceId)
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    const ZQ_Device* device = run ? run->GetDeviceById(deviceId) : nullptr;
    if (!device) return;
    // Nodes are appended, so a second call adds to the earlier links until ClearBindAnimation
    // empties the list.
    for (const auto& slot : device->Tools())
        if (const DeviceToolView* view = slot->ToolObject())
            if (Node* node = view->GetNode().Child("Device")) m_LinkedAniTransforms.emplace_back(node);
}
