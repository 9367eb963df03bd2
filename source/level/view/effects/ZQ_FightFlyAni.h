#pragma once

#include "engine/base/Action.h"
#include "engine/base/Ease.h"
#include "engine/scene/ComponentClass.h"

#include <array>

// The base of all flights. It moves its node, usually a copy of an icon, along a cubic Bezier curve to a target, calls back
// once on arrival and destroys the node. Speeds are progress per second: a flight at speed 2 takes half a second.
class FightFlight : public Component
{
public:
    void Update() override;

protected:
    // Starts from the node's current position, and scales it to the target's world scale, most of that early.
    void Launch(const Node& target, Vec2 c1, Vec2 c2, float speed);
    void Land();

    virtual void Track(const Node& /*target*/) {} // each frame while the target exists
    virtual void OnTargetLost() { Land(); }
    virtual void Pose(float progress);
    virtual void OnArrived() { std::exchange(m_OnCompletedCallback, {})(); }

    using Curve = std::array<Vec2, 4>; // start, two control points, end
    static Vec2 PointOn(const Curve& curve, float progress);

    Curve m_path, m_scales; // in world space
    Action<> m_OnCompletedCallback;
    float m_Speed = 1;

private:
    Ref<const Node> m_Target;
    float m_Tick = 0;
};

// A flight with given control points. It follows a moving target, and lands on the last known position of a destroyed one.
class ZQ_FightFlyAni : public FightFlight
{
public:
    void SetTarget(const Node& target, Vec2 c1, Vec2 c2, float speed) { Launch(target, c1, c2, speed); }
    void SetCompletedTrigger(Action<> trigger) { m_OnCompletedCallback = std::move(trigger); }

protected:
    void Track(const Node& target) override { m_path[3] = target.Position().xy(); }
    void OnTargetLost() override {}
    void OnArrived() override; // an exception from the callback is logged, and goes no further
};

// A reward that flies from the win popup to the currency bar, and reports the amount it carries.
class ZQ_FightWinFlyAni final : public ZQ_FightFlyAni
{
public:
    int Value = 0;
    void SetCompletedTriggerValue(Action<int> trigger);
};

// A flight whose scale has a curve and an easing of its own.
class ZQ_FightSkillFlyAni final : public ZQ_FightFlyAni
{
public:
    enum class ScaleCurveType { Linear, EaseIn, EaseOut, EaseInOut, EaseInBack, EaseOutBack };
    enum class Space { World, Local };

    // After SetTarget, which resets the scales.
    void SetScaleControl(Vec2 startScale, Vec2 targetScale, Vec2 c1, Vec2 c2, Space space = Space::World);

    // asleep
    void SetScaleCurve(ScaleCurveType type) { m_ScaleCurveType = type; }

private:
    void Pose(float progress) override;

    Space m_space = Space::World;
    ScaleCurveType m_ScaleCurveType = ScaleCurveType::EaseOut;
};

// A straight flight that starts and stops smoothly: an icon of the goal panel on its way to the top bar. Like the two
// below, it aims at where the target was at the start, and arrives at once when the target is destroyed.
class ZQ_FightInIconAni final : public FightFlight
{
public:
    void SetTarget(const Node& target, float speed = 3);
    void SeCompletedTrigger(Action<> trigger) { m_OnCompletedCallback = std::move(trigger); }
};

// A flight that dips below both ends: a prop thrown to a customer.
class ZQ_FightItemUseAni final : public FightFlight
{
public:
    void SetTarget(const Node& target, float speed = 3);
    void SeCompletedTrigger(Action<> trigger) { m_OnCompletedCallback = std::move(trigger); }

    // World scales. After SetTarget, which resets them.
    void SetScale(Vec2 start, Vec2 target) { m_scales = {start, target, target, target}; }
    void SetScale(Vec2 scale) { SetScale(scale, scale); }
    void SetScale(float start, float target) { SetScale({start, start}, {target, target}); }
    void SetScale(float scale) { SetScale(scale, scale); }
};

// An earned value on its way to its counter. It leaves to the right, arrives from the left, and keeps its size.
class ZQ_FightTargetIconAni final : public FightFlight
{
public:
    enum class Progress { Linear, Eased };
    void SetTarget(const Node& target, int value, float speed, Progress progress = Progress::Linear);
    void SetCompleted(Action<int> trigger);

private:
    void Pose(float progress) override;

    int m_Value = 0;
    Progress m_progress = Progress::Linear;
};
