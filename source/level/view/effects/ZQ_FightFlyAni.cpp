#include "level/view/effects/ZQ_FightFlyAni.h"

#include "engine/time/Clock.h"
#include "framework/math/ZQBezier.h"

void ZQ_FightFlyAni::SetTarget(const Node& target, Vec2 c1, Vec2 c2, float speed)
{
    m_Target = &target;
    m_StartPos = GetNode().Position().xy();
    m_ControlPos1 = c1;
    m_ControlPos2 = c2;
    m_TargetPos = target.Position().xy();
    m_Scales = {GetNode().WorldScale(), target.WorldScale(), target.WorldScale(), target.WorldScale()};
    m_Speed = speed;
    m_Tick = 0;
}

void ZQ_FightFlyAni::Update()
{
    if (!m_Target) TargetIsGone();
    if (IsDestroyed()) return;
    if (m_Target) Follow(*m_Target);

    m_Tick += Clock::Delta() * m_Speed;
    GetNode().SetPosition(
        ZQBezier::BezierV2(m_StartPos, m_ControlPos1, m_ControlPos2, m_TargetPos, Eased(m_Ease, m_Tick)));
    const auto& [start, c1, c2, target] = m_Scales;
    const Vec2 scale = ZQBezier::BezierV2(start, c1, c2, target, Eased(m_ScaleEase, m_Tick));
    if (m_UseGlobal)
        GetNode().SetWorldScale(scale);
    else
        GetNode().SetScale(scale);
    if (m_Tick >= 1) Arrive();
}

void ZQ_FightFlyAni::Arrive()
{
    std::exchange(m_OnCompletedCallback, {})();
    if (!IsDestroyed()) GetNode().Destroy();
}

// ---- ways to fly

void ZQ_FightInIconAni::SetTarget(const Node& target, float speed)
{
    ZQ_FightFlyAni::SetTarget(target, GetNode().Position().xy(), target.Position().xy(), speed);
}

void ZQ_FightItemUseAni::SetTarget(const Node& target, float speed)
{
    constexpr Vec2 Dip{0, -2};
    const Vec2 from = GetNode().Position().xy(), to = target.Position().xy();
    ZQ_FightFlyAni::SetTarget(target, from + Dip, Vec2{(from.x + to.x) / 2, to.y} + Dip, speed);
}

void ZQ_FightTargetIconAni::SetTarget(const Node& target, float speed, Pace pace)
{
    constexpr Vec2 Aside{2, 0};
    ZQ_FightFlyAni::SetTarget(target, GetNode().Position().xy() + Aside, target.Position().xy() - Aside, speed);
    m_Scales.fill(GetNode().WorldScale());
    if (pace == Pace::Gentle) m_Ease = Ease::InOutQuad;
}

void ZQ_FightSkillFlyAni::SetScaleControl(Vec2 start, Vec2 target, Vec2 c1, Vec2 c2, Measure measure)
{
    m_Scales = {start, c1, c2, target};
    m_UseGlobal = measure == Measure::World;
}

void ZQ_FightOrderItemAni::SetTarget(const Node& place, float speed)
{
    ZQ_FightFlyAni::SetTarget(place, {}, {}, speed);
}

void ZQ_FightOrderItemAni::Follow(const Node& place)
{
    ZQ_FightFlyAni::Follow(place);
    m_ControlPos1 = m_ControlPos2 = m_TargetPos;
    m_Scales[1] = m_Scales[2] = m_Scales[3] = place.WorldScale();
}
