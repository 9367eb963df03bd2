#include "level/view/kitchen/ZQ_FightTouchGameObject.h"

#include "engine/base/Random.h"
#include "engine/time/Clock.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/kitchen/ZQ_MonoDevice.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"

namespace
{
REGISTER_COMPONENT(ZQ_MonoDeviceTouch);
REGISTER_COMPONENT(ZQ_MonoFoodItemTouch);
} // namespace

void ZQ_FightTouchGameObject::OnPointerDown(PointerEvent&)
{
    if (ZQ_FightManager::Instance().FightState() != ZQ_FightState::Start) return;
    ScaleTo(PressedScale);
    m_TouchDownCallback();

    const int tap = m_taps.Count(Clock::Now());
    if (tap == 2) m_TouchedDoubleCallback();
    if (tap == 3) m_TouchedTrebleCallback();
    if (std::exchange(m_NeedResetTouchCount, false)) m_taps.count = 0;
}

Task<> ZQ_FightTouchGameObject::SimTouchDownAnimation()
{
    ScaleTo(PressedScale);
    co_await Delay(Random::Int(50, 100));
    ScaleTo(RestScale);
}

void ZQ_FightTouchGameObject::ScaleTo(float scale)
{
    m_CurrentScale = scale;
    m_TouchAni = true;
}

void ZQ_FightTouchGameObject::Update()
{
    if (!m_TouchAni) return;
    constexpr float Growing = 50, Shrinking = 26; // how quickly, and how near is there
    constexpr float Near = 0.001f;
    Node& moved = m_LinkedAniTransform ? *m_LinkedAniTransform : GetNode();
    const float scale = moved.Scale().x;
    const float speed = scale < m_CurrentScale ? Growing : Shrinking;
    const float next = Lerp(scale, m_CurrentScale, Clamp01(Clock::Delta() * speed));
    m_TouchAni = std::abs(next - m_CurrentScale) > Near;

    moved.SetScale(m_TouchAni ? next : m_CurrentScale);
    for (const Ref<Node>& linked : m_LinkedAniTransforms)
        if (linked) linked->SetScale(moved.Scale());
}

void ZQ_MonoDeviceTouch::BindScale(int deviceId)
{
    const ZQ_FightDataManager* run = ZQ_FightManager::Instance().FightData();
    const ZQ_Device* device = run ? run->GetDeviceById(deviceId) : nullptr;
    if (!device) return;
    for (const auto& slot : device->Tools())
        if (const ZQ_MonoDeviceTool* view = slot->ToolObject<ZQ_MonoDeviceTool>())
            if (Node* node = view->GetNode().Child("Device")) m_LinkedAniTransforms.emplace_back(node);
}
