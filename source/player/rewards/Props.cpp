/*
 * Holds item counts in a flat list searched from the front, each item listed once, so adding an
 * item again raises its count and keeps its place.
 */
#include "player/rewards/Props.h"

#include "framework/math/ZQMath.h"

#include <algorithm>

using Entry = std::pair<Props::Item, int>;

Props::Props(std::initializer_list<Entry> items)
{
    for (const auto& [item, count] : items) Add(item, count);
}

void Props::Add(Item item, int count)
{
    // The sum is formed in 64 bits, since two int counts can exceed int.
    const auto found = std::ranges::find(m_items, item, &Entry::first);
    if (found == m_items.end())
        m_items.emplace_back(item, count);
    else
        found->second = ZQMath::Saturate(std::int64_t{found->second} + count);
}

int Props::Count(Item item) const
{
    const auto found = std::ranges::find(m_items, item, &Entry::first);
    return found == m_items.end() ? 0 : found->second;
}

void Props::Remove(Item item)
{
    std::erase_if(m_items, [item](const Entry& entry) { return entry.first == item; });
}
