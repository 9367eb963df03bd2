#pragma once

#include "config/Ids.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "level/engine/customers/ZQ_CustomerViews.h"
#include "level/view/customers/ZQ_FightOrderContainer.h"
#include "ui/binding/Binder.h"

class ZQ_FightOrderActIconContainer;
class ZQ_FightOrderItemAni;

enum class ZQ_FightOrderType { Normal = 0, Special_903 = 903 };

// The bubble beside a seated customer: up to three dishes, a patience bar and, on levels whose goal is likes, a heart that
// stays while the customer would still give one. Served dishes fly into it, and it reports each arrival to the customer.
class ZQ_FightOrder : public CustomerOrder, public ZQUIObject
{
public:
    int PositionIndex = 0; // the seat, 1 to 4
    ZQ_FightOrderType OrderType = ZQ_FightOrderType::Normal;

    void Bind(Binder& b) override;
    void Init(int positionIndex); // leaves it hidden

    // ---- showing and hiding

    void SetFood(int food1, int food2, int food3); // 0 for none
    void Show(ZQ_Customer& customer, const std::array<int, 3>& foods, Appears how) override;
    void Hide() override; // hands it back to the order list
    bool HasFlights() const { return !ItemFlyParent->Children().empty(); }

    // ---- dishes

    bool WantFood(int foodId) const override; // false until the bubble has been shown for a moment
    bool HasRequestFoodOrAnimation() const override;
    std::vector<int> GetServeFoodList() const override;
    ZQ_MonoUIFood* GetServeFoodById(int foodId) const; // one that isn't served yet, or null

    // ---- serving

    void OnServeFood(ZQ_Food& food) override;
    void OnUseItemServeFood(Enum_CD0_GConfig_data item, int foodId, Vec2 pos, const Node& itemobj) override;
    void OnTriggerServeFood(int foodId, Node* targetObject);
    void OnTriggerServeFood_Item(int foodId, Node* targetObject, bool hasMoreFood);
    void ShowCombo(int count) override;

    // ---- patience

    void OnUpdatePatience(float patience, float percent) override;
    void OnTriggerServeOrderGood() override;
    void FlyToPatienceBar(const Node& icon, Action<Node&> landed) override;

    // ---- event icons

    static constexpr float PatienceForACandy = 0.75f; // of all that the guest had
    ZQ_FightOrderActIconContainer& ActIcon() const;
    void OnUpdate(float deltaTime, float patience, float patienceMax) override;
    void OnOrderCompleted(float patience, float patienceMax) override;

    void Update() override;

    // asleep
    ZQ_MonoUIFood* GetWaitServeFood() const;
    std::vector<ZQ_MonoUIFood*> GetWaitServeFoodList() const;
    Node& HeartIcon() const { return *m_HeartIcon; }

protected:
    virtual void OnShowCompleted() {} // from now on it accepts dishes

    Ref<Node> ItemFlyParent;
    std::vector<Ref<ZQ_FightOrderContainer>> m_OrderContainers;

private:
    enum class Band { None, Green, Yellow, Red };

    void AddFood(int foodId);
    void MoveAnchorTo(const ZQ_Customer& customer) const;
    Task<> WaitUntilShown();
    ZQ_FightOrderItemAni& StartFlight(Node& copy, int foodId, ZQ_MonoUIFood& dish) const;
    void CountCandy() const;
    void PlayWandEffect(const ZQ_MonoUIFood& dish, Action<> completed) const;
    void SetBand(Band band);

    Ref<Animator> m_Animator;
    Ref<Node> m_ComboPosition, m_ItemList, m_HeartIcon;
    Ref<Image> m_BarColor, m_BarLight;
    Ref<ZQ_FightOrderActIconContainer> m_ActIcon;

    Ref<ZQ_Customer> m_customer;
    std::vector<Ref<ZQ_MonoUIFood>> m_FightOrderFoodList;
    bool m_OrderShowAniCompleted = false, m_isHidden = false;
    bool m_ShowGoodIcon = false; // the level's goal is likes
    Band m_ColorIndex = Band::None;
};
