#pragma once

#include "engine/base/PlugList.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class CurrencyFreeze;
class DailyTaskTipsRow;
struct DailyTaskRecordItem;

// The bubble beside the daily tasks' icon on the map. It announces new tasks, and pays for finished ones: nothing else does.
class DailyTaskTips final : public Component, public ZQUIObject
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DailyTask/map/Prefab/daily_task_tips.prefab";

    // Shows all tasks that are due in one bubble, while no dialog covers the map.
    static void CheckTips();
    static bool AreShown();            // until it has gone
    static inline Hook<bool()> areOff; // for stories that they would disturb
    static Task<> ShowSample();        // for the gallery; it stays

    void Bind(Binder& b) override;
    void Created() override;
    void Disabled() override { GetNode().Destroy(); } // the map was left

private:
    static Task<> ShowTips();
    static constexpr float ShrinkSeconds = 0.3f;
    Task<> Show(std::vector<DailyTaskRecordItem> tasks, Vec2 place);
    void StayOnScreen();
    // Flies the rewards off, and removes the bubble.
    Task<> Leave(std::unique_ptr<CurrencyFreeze> freeze);

    Ref<Animator> m_animator;
    Ref<Node> m_bubble, m_tip;
    Ref<DailyTaskTipsRow> m_rowTemplate;
    std::vector<Ref<DailyTaskTipsRow>> m_paidRows;
};
