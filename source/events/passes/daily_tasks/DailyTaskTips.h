#pragma once

#include "engine/base/PlugList.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class CurrencyFreeze;
class Image;
class Layout;
class ZQRewardItem;
class ZQUILangText;
struct DailyTaskRecordItem;

// The bubble beside the daily tasks' icon on the map. It announces a new task, or pays for a finished one: nothing else does.
class DailyTaskTips final : public Component, public ZQUIObject
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DailyTask/map/Prefab/daily_task_tips.prefab";

    // Shows a bubble for each task that is due, one after another, while no dialog covers the map.
    static void CheckTips();
    static bool AreShown();            // until the last one has gone
    static inline Hook<bool()> areOff; // for stories that they would disturb
    static Task<> ShowSample();        // for the gallery; it stays

    void Bind(Binder& b) override;
    void Created() override;
    void Disabled() override { GetNode().Destroy(); } // the map was left

private:
    static Task<> ShowTips();
    static constexpr float ShrinkSeconds = 0.3f;
    Task<> Show(DailyTaskRecordItem task);
    // Collects the reward of a finished task, and removes the bubble.
    Task<> Leave(bool isFinished, std::unique_ptr<CurrencyFreeze> freeze);
    void ShowRewards(const DailyTaskRecordItem& task);
    Task<> Collect();

    Ref<Animator> m_animator;
    Ref<ZQRewardItem> m_prefabObj;
    Ref<Layout> m_rewardsContent;
    Ref<Image> m_icon;
    Ref<Node> m_tick;
    Ref<ZQUILangText> m_taskName;
    std::vector<Ref<ZQRewardItem>> m_rewardItems;
};
