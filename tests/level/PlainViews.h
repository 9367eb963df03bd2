/*
 * Replaces the order bubbles, their list and the target bar with components that keep the timing
 * rules but draw nothing. PlainFight is the scene that holds them; it finds the list and the bar
 * by the names registered here. The list creates an order for each request, a served dish in it
 * waits out its flight in Update and is then handed to the customer, and the bar counts combos and
 * lets flying rewards land at once.
 */
#pragma once

#include "AssetsTest.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Clock.h"
#include "level/engine/ZQ_Customer.h"
#include "level/engine/ZQ_FightManager.h"

// Bubbles and a target bar without pictures, for guests whose orders nobody has to see: a dish needs 0.2 s to its guest, and
// what it earns counts at once.
class PlainOrder final : public CustomerOrder
{
public:
    void Show(ZQ_Customer& customer, const std::array<int, 3>& foods, Appears how) override
    {
        // Adds to m_dishes without emptying it, so an order is meant to be shown once. That fits
        // PlainOrders, which creates a new one per request, and Hide, which destroys it.
        m_customer = &customer;
        // Starting at 1 passes the 0.5 s that WantFood asks for, so the order can be served at
        // once. Any other appearance has to wait.
        m_sinceShown = how == Appears::AtOnce ? 1 : 0;
        for (const int food : foods)
            if (food > 0) m_dishes.push_back({food});
    }
    void Hide() override { GetNode().Destroy(); }

    bool WantFood(int foodId) const override { return m_sinceShown >= 0.5f && FindDish(foodId); }
    std::vector<int> GetServeFoodList() const override
    {
        std::vector<int> wanted;
        for (const Dish& dish : m_dishes)
            if (dish.served < 0) wanted.push_back(dish.food);
        return wanted;
    }
    bool HasRequestFoodOrAnimation() const override
    {
        // Stays true while a dish is on its way, unlike GetServeFoodList, and is false for an
        // order without dishes.
        return std::ranges::any_of(m_dishes, [](const Dish& dish) { return !dish.isThere; });
    }

    void OnServeFood(ZQ_Food& food) override
    {
        const Dish* dish = FindDish(food.Id());
        // A food can be wanted under its own id or under the one it is served as. One of them must
        // match an open dish, since the position is reckoned from the pointer.
        if (!dish) dish = FindDish(food.ServeFoodId());
        m_dishes[dish - m_dishes.data()].served = 0;
        // Asked after the dish has been marked as served, so that it doesn't count itself. The
        // answer is kept for its arrival.
        m_dishes[dish - m_dishes.data()].hasMore = HasRequestFood();
        ZQ_FightManager::Instance().OnTriggerCombo(*this);
    }
    void OnUpdatePatience(float, float) override {}
    void OnComplete() override {}
    void OnTriggerServeOrderGood() override {}

    void Update() override
    {
        m_sinceShown += Clock::Delta();
        for (Dish& dish : m_dishes)
        {
            // Skips dishes that are still wanted or have arrived; the others age in the same
            // condition. With frames of 0.15 s a dish arrives in the second one, at 0.3.
            if (dish.served < 0 || dish.isThere || (dish.served += Clock::Delta()) < 0.2f) continue;
            // Set before the customer is told, so that a customer who asks the order in return
            // finds this dish arrived.
            dish.isThere = true;
            m_customer->OnServeFood(dish.food, {.dish = &GetNode(), .hasMoreFood = dish.hasMore});
        }
    }

private:
    struct Dish
    {
        int food;
        // Negative as long as the dish is still wanted.
        float served = -1; // seconds since then
        bool hasMore = false, isThere = false;
    };
    const Dish* FindDish(int food) const
    {
        // Takes the first open match, so two equal wishes need two dishes. The pointer holds until
        // m_dishes grows.
        const auto found =
            std::ranges::find_if(m_dishes, [=](const Dish& d) { return d.food == food && d.served < 0; });
        return found == m_dishes.end() ? nullptr : &*found;
    }

    Ref<ZQ_Customer> m_customer;
    std::vector<Dish> m_dishes;
    float m_sinceShown = 0;
};

class PlainOrders final : public CustomerOrderList
{
public:
    CustomerOrder* GetOrderByPositionId(int, int) override { return &Node::New("order", &GetNode()).Add<PlainOrder>(); }
};

class PlainBar final : public LevelTargetBar
{
public:
    void AddFlyTarget(const Node*, int, Action<> landed) override { landed(); }
    int AddCombo() override
    {
        // Each dish restarts the time, so pauses are measured from the last dish and not from the
        // first.
        m_left = 2.1f;
        // Runs from 1 to 5 and then begins again: 5 % 5 + 1 is 1, and so is the step from 0 after
        // a break.
        return m_count = m_count % 5 + 1;
    }
    void Update() override
    {
        m_left -= Clock::Delta();
        if (m_left < 0) m_count = 0;
    }

private:
    int m_count = 0;
    float m_left = 0;
};

// These names are the ones in the add attributes below and have to change together with them.
// Being inline, they register once however many tests include the header.
inline const RegisteredComponent<PlainOrders> plainOrders("PlainOrders");
inline const RegisteredComponent<PlainBar> plainBar("PlainBar");

inline const char* const PlainFight = R"(<node active="false" add="ZQ_FightMonoRes"><node name="Scene"/>
<node name="fight_ui" canvas="Default" add="PlainOrders PlainBar"><node name="ContainerProgressbar"/></node></node>)";
