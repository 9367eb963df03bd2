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

    // Shows the tasks that are due, one after another, also above an open dialog. A page that hides the icon, and the kitchen's
    // upgrades, come first, and ask again when they close.
    static void CheckTips();
    static bool AreShown();            // until the last one has gone
    static inline Hook<bool()> areOff; // for stories that they would disturb
    static Task<> ShowSample();        // for the gallery; it stays

    void Bind(Binder& b) override;
    void Created() override;
    void Disabled() override { GetNode().Destroy(); } // the map was left

private:
    static constexpr float ShrinkSeconds = 0.3f;
    static Task<> ShowTips();
    Task<> Show(const DailyTaskRecordItem& task, Vec2 place);
    void ShowRewards(const DailyTaskRecordItem& task);
    // Flies the rewards of a finished task off, and removes the bubble.
    Task<> Leave(std::unique_ptr<CurrencyFreeze> freeze);

    Ref<Animator> m_animator;
    Ref<ZQRewardItem> m_prefabObj;
    Ref<Layout> m_rewardsContent;
    Ref<Image> m_icon;
    Ref<Node> m_tick;
    Ref<ZQUILangText> m_taskName;
    std::vector<Ref<ZQRewardItem>> m_rewardItems;
};
