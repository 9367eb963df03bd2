/*
 * Builds a counter for each event entry and passes collected items on to them. Init clears the bar
 * and the run's entries, then loads the counters one by one, so the bar appears with the first and
 * fills up. AddCount and AddCountFlyItem address every counter, and each counter picks out its own
 * type.
 */
#include "level/view/events/ZQ_FightTopActBar.h"

#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"

REGISTER_COMPONENT(ZQ_FightTopActBar);

// The task ends with the bar, so a template that loads late finds it still there.
Task<> ZQ_FightTopActBar::Init(std::vector<ZQ_FightActData> entries)
{
    constexpr float Alone = 1.3f; // two counters share the height of the bar
    m_Items.clear();
    GetNode().DestroyChildren();
    GetNode().SetActive(false);
    const Ref<ZQ_FightDataManager> run = TheLevel().FightData();
    if (run)
        run->ClearActData();
    else
        ZQDebug::LogError("[ZQ_FightTopActBar.Init]ZQ_FightManager.Instance.FightData is null!");

    for (const ZQ_FightActData& entry : entries)
    {
        const LevelHooks::Collection* event = LevelHooks::FindCollection(entry.ActType);
        if (!event) continue;
        const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(event->counter);
        if (!prefab) continue;
        // Shared by the counter and the run, so that both see the same counts.
        const auto data = std::make_shared<ZQ_FightActData>(entry);
        m_Items.emplace_back(&prefab->Instantiate(&GetNode()).Add<ZQ_FightTopActBarItem>())->Init(data);
        if (run) run->AddActData(data);
        GetNode().SetActive(true);
        // The first counter is shown at 1.3; a second brings the bar back to 1.
        GetNode().SetScale(m_Items.size() > 1 ? 1 : Alone);
    }
}

void ZQ_FightTopActBar::AddCount(ZQEnum_ActCollectType type, int count) const
{
    for (ZQ_FightTopActBarItem* item : m_Items) item->AddCount(type, count);
}

void ZQ_FightTopActBar::AddCountFlyItem(ZQEnum_ActCollectType type, int count, const Node& icon) const
{
    for (ZQ_FightTopActBarItem* item : m_Items) item->AddCountFlyItem(type, count, icon);
}
