#pragma once

#include "engine/base/Action.h"
#include "engine/base/Ease.h"
#include "engine/scene/ComponentClass.h"

#include <array>

// What travels through a level: a dish to its guest, a coin to the goal. It is a copy of something that flies along a curve
// to a target, tells that it is there, and is gone. On its way it becomes as large as the target, most of it early.
class ZQ_FightFlyAni : public Component
{
public:
    // Two points of the world draw it to their side. `speed` is how much of the way it makes in a second: 2 takes half of
    // one. It follows a target that moves, and flies to where it last was when it goes.
    void SetTarget(const Node& target, Vec2 c1, Vec2 c2, float speed);
    void SetCompletedTrigger(Action<> trigger) { m_OnCompletedCallback = std::move(trigger); }

    void Update() override;

protected:
    virtual void Follow(const Node& target) { m_TargetPos = target.Position().xy(); }
    virtual void TargetIsGone() {}
    void Arrive();

    Vec2 m_StartPos, m_ControlPos1, m_ControlPos2, m_TargetPos;
    std::array<Vec2, 4> m_Scales; // at the start, two that it is drawn towards, and at the end
    bool m_UseGlobal = true;      // whether they are scales of the world
    Ease m_Ease = Ease::Linear, m_ScaleEase = Ease::Linear;

private:
    Ref<const Node> m_Target;
    Action<> m_OnCompletedCallback;
    float m_Tick = 0, m_Speed = 1; // from 0 to 1, and a second
};

// Flies straight, and lands at once when its target goes: a sign that takes its place in a bar.
class ZQ_FightInIconAni : public ZQ_FightFlyAni
{
public:
    void SetTarget(const Node& target, float speed = 3);

protected:
    void TargetIsGone() override { Arrive(); }
};

// Dips below both ends: a booster that is thrown to a guest.
class ZQ_FightItemUseAni final : public ZQ_FightInIconAni
{
public:
    void SetTarget(const Node& target, float speed = 3);
    void SetScale(Vec2 start, Vec2 target) { m_Scales = {start, target, target, target}; }
};

// Leaves to the right, comes from the left, and keeps its size: something earned on its way to its counter.
class ZQ_FightTargetIconAni final : public ZQ_FightInIconAni
{
public:
    enum class Pace { Steady, Gentle }; // gently at both ends
    void SetTarget(const Node& target, float speed, Pace pace = Pace::Steady);
};

// Grows and shrinks as it is told.
class ZQ_FightSkillFlyAni final : public ZQ_FightFlyAni
{
public:
    enum class Measure { World, Parent };
    void SetScaleControl(Vec2 start, Vec2 target, Vec2 c1, Vec2 c2, Measure measure = Measure::World);
    void SetScaleCurve(Ease ease) { m_ScaleEase = ease; }
};

// A dish on its way into an order: quick to start, soft to land. It is lost when its place there goes.
class ZQ_FightOrderItemAni final : public ZQ_FightFlyAni
{
public:
    void SetTarget(const Node& place, float speed);

protected:
    void Follow(const Node& place) override;
    void TargetIsGone() override { GetNode().Destroy(); }
};
