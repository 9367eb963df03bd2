#pragma once

#include "config/Ids.h"

#include <utility>
#include <vector>

// A map from item to count that keeps its insertion order.
class Props
{
public:
    using Item = Enum_CD0_GConfig_data;

    Props() = default;
    Props(std::initializer_list<std::pair<Item, int>> items);

    void Add(Item item, int count);
    int Count(Item item) const; // 0 when absent
    void Remove(Item item);

    bool empty() const { return m_items.empty(); }
    auto begin() const { return m_items.begin(); }
    auto end() const { return m_items.end(); }
    bool operator==(const Props&) const = default;

private:
    std::vector<std::pair<Item, int>> m_items;
};
