#pragma once

#include "level/engine/scripted/ZQ_VisualAction.h"

// A script while it runs on one slot. It follows its chain of CF9 rows within one call, up to the end or to an action that
// waits; that action is then updated each frame.
class ZQ_VisualCook
{
public:
    static constexpr int MaxSteps = 50;     // in its whole life; more count as an endless loop
    static constexpr float MaxOuttime = 60; // seconds

    ZQ_VisualCook(ZQ_FightDataManager& run, CF9& entry, ZQ_DeviceTool& slot)
        : m_run(&run), m_Logic(&entry), m_Tool(&slot)
    {
    }

    void Start() { OnDoAction(m_Logic->next); }
    void OnUpdateVisual(float seconds);
    bool IsDone() const { return !m_CurrentAct; }

    ZQ_DeviceTool& Tool() const { return *m_Tool; } // the current slot
    const ZQ_VisualAction* CurrentAct() const { return m_CurrentAct ? &*m_CurrentAct : nullptr; }

private:
    void OnDoAction(int target);
    void Test(const CF9& condition);
    void Follow(const ZQ_VisualAction::Outcome& outcome);
    void GoTo(int target);
    void Stop() { m_CurrentAct.reset(); }
    void Error(const std::string& warning); // also switches the script off

    ZQ_FightDataManager* m_run;
    CF9* m_Logic; // the entry row
    ZQ_DeviceTool* m_Tool;
    std::optional<ZQ_VisualAction> m_CurrentAct;
    float m_Time = 0;
    int m_steps = 0;
    bool m_hasFailed = false;
};
