#pragma once

#include "level/engine/cooking/CookingViews.h"
#include "level/engine/customers/ZQ_CustomerViews.h"

#include <string_view>

class Template;

// The bar of the run's active boosters.
class LevelBuffBar : public Component
{
public:
    virtual int ShowItemUse() = 0; // flies in those that the run starts with, and returns their number
    virtual void OnFightUsingItem(const std::vector<Enum_CD0_GConfig_data>& usingItemList) = 0; // added since
    virtual void OnFightUpdateUsingItem(float seconds) = 0; // each frame of play; ends the timed ones
};

// The root of a running level's view, as far as the rules depend on it. It calls ZQ_FightManager::OnUpdate each frame.
class LevelView : public Component
{
public:
    virtual bool Init(const Template& kitchen) = 0; // builds the run's devices; false when the template is no kitchen
    virtual void Show() = 0;                        // with the level's preset food and customers
    virtual bool HasGoalPanel() const = 0;          // which calls ZQ_FightManager::OnStart when it has been shown
    virtual void StartFight() = 0;                  // play has begun
    virtual void ShowWin() = 0;
    virtual void OnShowItemTip(Enum_CD0_GConfig_data item) = 0; // shows it large for a moment

    // ---- parts; null when the template lacks them

    virtual Node* CustomerRoot() const = 0;
    virtual CustomerOrderList* OrderList() const = 0;
    virtual LevelTargetBar* TargetBar() const = 0;
    virtual LevelBuffBar* BuffBar() const = 0;

    // ---- resources; null when there is none of that id or name

    virtual const Node* GetCustomerById(int id) const = 0;
    virtual const Node* GetRandomCustomer(int& id) const = 0;
    virtual FoodView* CreateFood(int foodId, Node& parent) const = 0;
    virtual ProgressbarView* CreateProgressbar(std::string_view name) const = 0;

    // An effect lasts as long as its parent, or for the given time.
    virtual Node* PlayEffect(std::string_view name, Node& parent) const = 0;
    virtual void PlayEffectOnce(std::string_view name, Node& parent, float seconds) const = 0;
    virtual void PlayEffectOnceAndFollow(std::string_view name, Node& target, float seconds) const = 0;
};
