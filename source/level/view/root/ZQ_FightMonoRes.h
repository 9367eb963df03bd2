#pragma once

#include "engine/scene/ComponentClass.h"

// What a running level makes copies of, by name: progress bars, sparkles and smoke. They lie switched off in the level's
// template.
class ZQ_FightMonoRes final : public Component
{
public:
    static void Describe(Description<ZQ_FightMonoRes>& is);

    // The figure of a guest. None when there is no such one, or none at all.
    const Node* GetCustomerById(int id) const { return Find(m_ListCustomers, std::to_string(id)); }
    const Node* GetRandomCustomer(int& rid) const;
    const Node* GetProgressbarByName(std::string_view name) const { return Find(m_ListProgressbar, name); }
    const Node* GetEffectByName(std::string_view name) const { return Find(m_ListEffect, name); }

    // In the running level; none when there is no such effect. It stays as long as its parent, or so many seconds.
    static Node* PlayEffect(std::string_view name, Node& parent);
    static Node* PlayEffectOnce(std::string_view name, Node& parent, float destorySeconds);
    // Beside the target, and always where it is.
    static void PlayEffectOnceAndFollow(std::string_view name, Node& target, float destorySeconds);

private:
    static const Node* Find(const Node* list, std::string_view name) { return list ? list->Child(name) : nullptr; }

    Ref<Node> m_ListCustomers, m_ListProgressbar, m_ListEffect; // their children are the originals
};
