#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/binding/Binder.h"

// The templates that a running level copies by name: customers, progress bars, effects and the dish slot of an order. They
// are inactive nodes of the level's template. Each lookup returns null when there is no such template.
class ZQ_FightMonoRes final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<ZQ_FightMonoRes>& is);
    void Bind(Binder& b) override { b.Node("Prefab/orderItem", PrefabOrderItem); }
    void Init() { BindNode(*this, GetNode()); }

    Ref<Node> PrefabOrderItem;

    const Node* GetCustomerById(int id) const;
    const Node* GetRandomCustomer(int& rid) const;
    const Node* GetProgressbarByName(std::string_view name) const { return Find(m_ListProgressbar, name); }
    const Node* GetEffectByName(std::string_view name) const { return Find(m_ListEffect, name); }

    // Effects of the running level. One lasts as long as its parent, or for the given time.
    static Node* PlayEffect(std::string_view name, Node& parent);
    static Node* PlayEffectOnce(std::string_view name, Node& parent, float destorySeconds);
    // As a sibling of the target, so that it neither scales nor ends with it.
    static void PlayEffectOnceAndFollow(std::string_view name, Node& target, float destorySeconds);

private:
    static const Node* Find(const Node* list, std::string_view name) { return list ? list->Child(name) : nullptr; }

    Ref<Node> m_ListCustomers, m_ListProgressbar, m_ListEffect; // their children are the templates
};
