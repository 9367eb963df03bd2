#pragma once

#include "engine/ui/Image.h"
#include "level/engine/cooking/CookingViews.h"
#include "ui/binding/Binder.h"

// The base of the bars over a slot. Each template of the level's progress bars carries one of the classes below.
class ZQ_MonoProgressbar : public ProgressbarView, public ZQUIObject
{
public:
    using Type = ZQ_MonoDevice_CookingProgressbar_Type;

    void Bind(Binder& b) override { b.Node("BarImage", m_BarImage); }
    void Init() { BindNode(*this, GetNode()); }
    void OnUpdate(float percent) override; // from 0 to 100

    // asleep
    virtual Type Progressbar_Type() const = 0;

protected:
    Ref<Node> m_warning; // shown over the last third

private:
    Ref<Image> m_BarImage;
};

// How far the food has cooked.
class ZQ_MonoProgressbarCooking final : public ZQ_MonoProgressbar
{
public:
    // asleep
    Type Progressbar_Type() const override { return Type::Cooking; }
};

// How soon a cooked food burns.
class ZQ_MonoProgressbarNormalTimeout final : public ZQ_MonoProgressbar
{
public:
    void Bind(Binder& b) override;

    // asleep
    Type Progressbar_Type() const override { return Type::Normal; }
};

// How soon a chilled food freezes.
class ZQ_MonoProgressbarIceTimeout final : public ZQ_MonoProgressbar
{
public:
    void Bind(Binder& b) override;

    // asleep
    Type Progressbar_Type() const override { return Type::Ice; }
};

// Marks a slot whose food a booster keeps from burning. It shows no progress.
class ZQ_MonoProgressbarUseItem final : public ZQ_MonoProgressbar
{
public:
    void Bind(Binder&) override {}

    // asleep
    Type Progressbar_Type() const override { return Type::UsingItem; }
};

// How long a timed food still lasts.
class ZQ_MonoProgressbarCookingDuration final : public ZQ_MonoProgressbar
{
public:
    // asleep
    Type Progressbar_Type() const override { return Type::DurationWater; }
};
