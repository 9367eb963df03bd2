/*
 * Runs a script row by row. A row either tests a condition, which picks the slot and the next row,
 * or performs an action whose outcome says whether to wait, branch or go on. OnDoAction, Follow
 * and GoTo call one another, so a chain runs inside one call until an action waits or the script
 * stops. A waiting action stays in m_CurrentAct, and OnUpdateVisual passes its later outcome to
 * Follow.
 */
#include "level/engine/scripted/ZQ_VisualCook.h"

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightDataManager.h"
#include "level/engine/scripted/ScriptConditions.h"

void ZQ_VisualCook::OnUpdateVisual(float seconds)
{
    if (IsDone()) return;
    m_Time += seconds;
    // m_Time adds up over the whole script and isn't reset by a new action. A timeout stops the
    // script but, unlike Error, leaves the entry row enabled.
    if (m_Time <= MaxOuttime) return Follow(m_CurrentAct->OnUpdateVisual(seconds));
    ZQDebug::LogWarning(Format("OnUpdateVisual 逻辑[{0}]超时！", m_Logic->id));
    Stop();
}

void ZQ_VisualCook::OnDoAction(int target)
{
    if (++m_steps > MaxSteps) return Error(Format("OnDoAction 逻辑循环次数过多！逻辑:{0}将停止！", m_Logic->id));
    if (target == CF9::NextRow) target = (m_CurrentAct ? m_CurrentAct->Cfg().id : m_Logic->id) + 1;
    const CF9* row = m_run->Config().VisualConfig()->GetConfigById(target);
    if (!row) return Error(Format("OnDoAction 未找到配置！[CF9:{0}]逻辑:{1}将停止！", target, m_Logic->id));

    // Set for condition rows too, so that NextRow counts from them: after row 120 it means 121.
    m_CurrentAct.emplace(*row, *m_run, *m_Tool);
    if (ScriptConditions::BranchesOf(*row)) return Test(*row);
    if (const auto outcome = m_CurrentAct->DoAction()) return Follow(*outcome);
    Error(Format("OnDoAction 未找到可用的VisualAction！[CF9:{0}]逻辑:{1}将停止！", target, m_Logic->id));
}

void ZQ_VisualCook::Test(const CF9& condition)
{
    if (const int parameter = ScriptConditions::MissingParameter(condition))
        return Error(Format("OnDoAction_{0} id:{1},p{2}无效！{3}将停止！", NameOf(condition.op), condition.id,
                            parameter, m_Logic->id));
    const ScriptConditions::Choice choice = ScriptConditions::Choose(condition, *m_run, *m_Tool);
    // Must come before GoTo, which builds the next action on m_Tool.
    m_Tool = choice.slot;
    GoTo(choice.target);
}

// An error in the branch doesn't keep `next` from being run. But the script is over then, so nothing waits any more.
void ZQ_VisualCook::Follow(const ZQ_VisualAction::Outcome& outcome)
{
    if (outcome.waits) return;
    if (outcome.branch > 0) OnDoAction(outcome.branch);
    GoTo(outcome.next);
    if (m_hasFailed) Stop();
}

void ZQ_VisualCook::GoTo(int target) { target > 0 ? OnDoAction(target) : Stop(); }

void ZQ_VisualCook::Error(const std::string& warning)
{
    ZQDebug::LogWarning(warning);
    m_Logic->enabled = 0;
    m_hasFailed = true;
    Stop();
}
