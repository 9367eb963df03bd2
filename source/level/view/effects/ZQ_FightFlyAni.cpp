/*
 * Carries a node along a cubic Bezier curve, a step per frame, until its progress reaches 1. A
 * subclass's setter chooses the control points and calls Launch, which must come before the first
 * Update, because a flight without a target may land at once. Update then tracks the target, poses
 * the node and finally lands it. Subclasses vary the curve, the pose or the reaction to a lost
 * target.
 */
#include "level/view/effects/ZQ_FightFlyAni.h"

#include "engine/time/Clock.h"
#include "framework/core/Guarded.h"
#include "framework/math/ZQMath.h"

void FightFlight::Launch(const Node& target, Vec2 c1, Vec2 c2, float speed)
{
    m_Target = &target;
    m_path = {GetNode().Position().xy(), c1, c2, target.Position().xy()};
    // Three of the four points are the target's scale, so halfway along the curve the start scale
    // weighs only 0.5 cubed, or 0.125.
    m_scales = {GetNode().WorldScale(), target.WorldScale(), target.WorldScale(), target.WorldScale()};
    m_Speed = speed;
    m_Tick = 0;
}

void FightFlight::Update()
{
    if (m_Target)
        Track(*m_Target);
    else
        OnTargetLost();
    // Landing on a lost target may already have destroyed the node.
    if (IsDestroyed()) return;

    m_Tick += Clock::Delta() * m_Speed;
    Pose(Clamp01(m_Tick));
    if (m_Tick >= 1) Land();
}

Vec2 FightFlight::PointOn(const Curve& curve, float progress)
{
    return ZQBezier::BezierV2(curve[0], curve[1], curve[2], curve[3], progress);
}

void FightFlight::Pose(float progress)
{
    GetNode().SetPosition(PointOn(m_path, progress));
    GetNode().SetWorldScale(PointOn(m_scales, progress));
}

void FightFlight::Land()
{
    OnArrived();
    // The callback may have destroyed the node itself.
    if (!IsDestroyed()) GetNode().Destroy();
}

// ---- flights that follow their target

void ZQ_FightFlyAni::OnArrived()
{
    Guarded([this] { FightFlight::OnArrived(); });
}

void ZQ_FightWinFlyAni::SetCompletedTriggerValue(Action<int> trigger)
{
    // Value is read on arrival, so it may be set after this call.
    SetCompletedTrigger([this, trigger = std::move(trigger)] { trigger(Value); });
}

void ZQ_FightSkillFlyAni::SetScaleControl(Vec2 startScale, Vec2 targetScale, Vec2 c1, Vec2 c2, Space space)
{
    m_scales = {startScale, c1, c2, targetScale};
    m_space = space;
}

void ZQ_FightSkillFlyAni::Pose(float progress)
{
    // In the order of ScaleCurveType, whose value is the index; both must change together.
    constexpr Ease Eases[] = {Ease::Linear,     Ease::InCubic, Ease::OutCubic,
                              Ease::InOutCubic, Ease::InBack,  Ease::OutBack};
    const Vec2 scale = PointOn(m_scales, Eased(Eases[static_cast<int>(m_ScaleCurveType)], progress));
    GetNode().SetPosition(PointOn(m_path, progress));
    if (m_space == Space::World)
        GetNode().SetWorldScale(scale);
    else
        GetNode().SetScale(scale);
}

// ---- flights to a fixed point

void ZQ_FightInIconAni::SetTarget(const Node& target, float speed)
{
    // With the control points on the two ends, progress 0.25 covers only about 0.16 of the way.
    Launch(target, GetNode().Position().xy(), target.Position().xy(), speed);
}

void ZQ_FightItemUseAni::SetTarget(const Node& target, float speed)
{
    constexpr Vec2 Dip{0, -2};
    const Vec2 from = GetNode().Position().xy(), to = target.Position().xy();
    // From (0, 0) to (4, 2), the control points are (0, -2) and (2, 0).
    Launch(target, from + Dip, Vec2{(from.x + to.x) / 2, to.y} + Dip, speed);
}

void ZQ_FightTargetIconAni::SetTarget(const Node& target, int value, float speed, Progress progress)
{
    constexpr Vec2 Sideways{2, 0};
    Launch(target, GetNode().Position().xy() + Sideways, target.Position().xy() - Sideways, speed);
    m_Value = value;
    m_progress = progress;
}

void ZQ_FightTargetIconAni::SetCompleted(Action<int> trigger)
{
    m_OnCompletedCallback = [this, trigger = std::move(trigger)] { trigger(m_Value); };
}

void ZQ_FightTargetIconAni::Pose(float progress)
{
    const float way = m_progress == Progress::Eased ? ZQMath::SmoothStep(0, 1, progress) : progress;
    GetNode().SetPosition(PointOn(m_path, way));
}
