#pragma once

#include "config/Enum_CD0_GConfig.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "level/engine/customers/ZQ_CustomerViews.h"
#include "level/view/customers/ZQ_FightOrderContainer.h"
#include "ui/binding/Binder.h"

// The bubble beside a guest: what it wants, how long it will still wait, and where a like can be won, whether it is in time
// for one.
class ZQ_FightOrder final : public CustomerOrder, public ZQUIObject
{
public:
    void Bind(Binder& b) override;

    void Show(ZQ_Customer& customer, const std::array<int, 3>& foods, Appears how) override;
    void Hide() override;

    bool WantFood(int foodId) const override;
    std::vector<int> GetServeFoodList() const override;
    bool HasRequestFoodOrAnimation() const override;

    void OnServeFood(ZQ_Food& food) override;
    // A booster serves one of the dishes: a wand that flies there from `icon`, or a hat out of which it comes.
    Task<> OnUseItemServeFood(Enum_CD0_GConfig_data item, int foodId, const Node& icon);
    void OnUpdatePatience(float patience, float percent) override;
    void OnTriggerServeOrderGood() override;
    void ShowCombo(int count, int coins) override;
    void FlyToPatienceBar(const Node& icon, Action<Node&> landed) override;

    void Update() override;

private:
    enum class Band { None, Green, Yellow, Red };

    void PlaceBeside(const ZQ_Customer& customer);
    void AddFood(int foodId);
    ZQ_FightOrderContainer* GetServeFoodById(int foodId) const;
    // Ends when it is there; true when it isn't the last one that was missing.
    Task<bool> Fly(Node& copy, ZQ_FightOrderContainer& place, int foodId, float speed = 5);
    void Paint(Band band);

    Ref<Animator> m_Animator;
    Ref<Node> m_ItemList, m_slot, ItemFlyParent, m_HeartIcon;
    Ref<Image> m_BarColor, m_BarLight;

    Ref<ZQ_Customer> m_customer;
    std::vector<Ref<ZQ_FightOrderContainer>> m_OrderContainers;
    bool m_ShowGoodIcon = false; // likes are the goal
    Band m_ColorIndex = Band::None;
    double m_readAt = 0; // in game time. Before, nobody can know what it wants
};
