#pragma once

#include "level/engine/cooking/CookingViews.h"
#include "level/view/kitchen/ZQ_FightTouchGameObject.h"

class ZQ_Food;

// A food as it lies on a slot, or several of the same on each other. It is put together from parts: the crêpe, and the
// cream on it.
class ZQ_MonoFood final : public FoodView
{
public:
    static void Describe(Description<ZQ_MonoFood>& is);

    bool IsStackable() const override { return Stackable; }
    ZQ_Food* GetFood() const { return m_Food; }

    void Bind(ZQ_Food& food) override { m_Food = &food; }
    void Init() override; // builds the parts anew
    void PopIn() override;
    void SetCookingDuration(float milliseconds) override;

private:
    bool Stackable = false;
    Ref<ZQ_Food> m_Food;
};

// A part of a food. It looks like the food of that id does at its level in this run.
class ZQ_MonoFoodItem final : public Component
{
public:
    static void Describe(Description<ZQ_MonoFoodItem>& is);
    void Init(ZQ_MonoFood& whole);

private:
    int Id = 0;
    std::string ex; // what the names of its looks may end in
};

// On the look of a food that wants to be tapped itself, or that isn't the same on every slot.
class ZQ_MonoFoodItemRenderer final : public Component
{
public:
    void Init(ZQ_MonoFood& whole);

private:
    void OnTouchDown();
    void OnTriggerFoodDiscard();

    Ref<ZQ_MonoFood> m_MonoFood;
};

// The part of a look that is only seen on the slot of that order.
class ZQ_MonoFoodItemRendererTool final : public Component
{
public:
    static void Describe(Description<ZQ_MonoFoodItemRendererTool>& is);
    int Index = 0;
};
