#pragma once

#include "level/engine/cooking/CookingViews.h"
#include "level/view/kitchen/ZQ_FightTouchGameObject.h"

#include <span>

class ZQ_Food;

// The view of a food on a slot, or of a stack of the same food. It is put together from parts: the crêpe, and the cream on it.
class ZQ_MonoFood final : public FoodView
{
public:
    static void Describe(Description<ZQ_MonoFood>& is);

    bool IsStackable() const override { return Stackable; }
    ZQ_Food* GetFood() const { return m_Food; }

    void Bind(ZQ_Food& food) override { m_Food = &food; }
    void Init() override { Init({}); }
    // Given food ids, only those parts are shown, so that one template serves all combinations.
    void Init(std::span<const int> foodExtendsCfg) override;
    void InitAsNew() override { Init(m_ownParts); }
    void SetOwnParts(std::vector<int> partIds) { m_ownParts = std::move(partIds); } // in another food's template
    std::span<const int> PartIds() const override { return m_FoodItems; }
    void PopIn() override;
    void SetCookingDuration(float milliseconds) override;

private:
    bool Stackable = false;
    Ref<ZQ_Food> m_Food;
    std::vector<int> m_ownParts, m_FoodItems; // food ids
};

// A part of a food's view. It shows the look of its food at that food's level in this run.
class ZQ_MonoFoodItem final : public Component
{
public:
    static void Describe(Description<ZQ_MonoFoodItem>& is);

    int Id = 0;
    Ref<ZQ_MonoFood> m_MonoFood;
    void Init();

private:
    std::string ex; // suffix pattern of its look's name
};

// On the look of a food that takes taps itself, or that differs from slot to slot.
class ZQ_MonoFoodItemRenderer final : public Component
{
public:
    Ref<ZQ_MonoFood> m_MonoFood;
    void Init();

    void OnTouchDown();
    // Either gesture discards a food, whichever the player has chosen for slots.
    void OnTouchDouble();
    void OnTouchTreble() { OnTouchDouble(); }
    bool OnTriggerFoodCooking() const; // false when the food had nowhere to go
    void OnTriggerFoodDiscard() const;

private:
    ZQ_Food* Food() const { return m_MonoFood ? m_MonoFood->GetFood() : nullptr; }
};

// Marks a variant within a look. It is shown only on the slot whose order is `Index`.
class ZQ_MonoFoodItemRendererTool final : public Component
{
public:
    static void Describe(Description<ZQ_MonoFoodItemRendererTool>& is);
    int Index = 0;
};
