#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "level/view/events/ZQ_FightTopActBarItem.h"

// The counters on the top bar: one for each event that collects something in this run. It is hidden when there is none.
class ZQ_FightTopActBar final : public Component
{
public:
    // Also gives the run the entries that the counters count into.
    Task<> Init(std::vector<ZQ_FightActData> entries);

    void AddCount(ZQEnum_ActCollectType type, int count) const;
    void AddCountFlyItem(ZQEnum_ActCollectType type, int count, const Node& icon) const;

private:
    std::vector<Ref<ZQ_FightTopActBarItem>> m_Items;
};
