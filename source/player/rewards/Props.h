#pragma once

#include "config/Enum_CD0_GConfig.h"

#include <utility>
#include <vector>

// Items and how many of each, in the order in which they came.
class Props
{
public:
    using Item = Enum_CD0_GConfig_data;

    Props() = default;
    Props(std::initializer_list<std::pair<Item, int>> items);

    void Add(Item item, int count);
    int Count(Item item) const; // 0 of what isn't there
    void Remove(Item item);

    bool empty() const { return m_items.empty(); }
    auto begin() const { return m_items.begin(); }
    auto end() const { return m_items.end(); }
    bool operator==(const Props&) const = default;

private:
    std::vector<std::pair<Item, int>> m_items;
};
