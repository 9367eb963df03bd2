/*
 * Gives a step its default stages: find the row, dim the screen, collect and show the targets,
 * save the progress. OnInitConfig has to come first, as the later stages take their settings from
 * m_GuideData and test it for null. Some stages wait before they act, so OnShow asks afterwards
 * whether the step is still the current one. A failure sets m_Error, and then no targets are
 * shown.
 */
#include "tutorial/steps/ZQ_GuideCore.h"

#include "config/CD2_1_Guide_Helper.h"
#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "player/stores/GUserGuideData.h"
#include "tutorial/overlay/ZQ_Guide.h"

void ZQ_GuideCore::OnInitConfig()
{
    if (m_GuideType == Guide::None) return;
    m_GuideData = CD2_1_Guide_Helper::Instance().GetCD10_GuideById(m_GuideType);
    if (!m_GuideData) ErrorStop("找不到引导配置数据:{0}");
}

bool ZQ_GuideCore::ErrorStop(std::string_view why)
{
    // Only the first failure can log; a later one would mostly be its consequence. An empty text
    // sets the flag silently.
    if (!m_Error && !why.empty()) ZQDebug::LogError(Format(why, static_cast<int>(m_GuideType)));
    m_Error = true;
    return false;
}

Task<> ZQ_GuideCore::Show(ZQ_Guide& guide)
{
    co_await NextFrame();
    if (m_GuideData) guide.SetBackgroundAlpha(ZQ_Guide::Dimming(m_GuideData->b));
}

Task<> ZQ_GuideCore::OnShow(ZQ_Guide& guide)
{
    co_await Delay(20);
    if (ZQ_Guide::CurrentStep() != this) co_return; // it was closed meanwhile
    if (m_Error) co_return;
    // Targets of an earlier showing would double the holes, and keep the first new one from
    // getting the row's mark.
    ClearTarget();
    if (FindTargets()) co_return guide.ShowTarget(*this);
    // Asked again, because FindTargets may have hidden the overlay itself.
    const bool hasEndedItself = ZQ_Guide::CurrentStep() != this;
    if (!hasEndedItself && !m_Error) ErrorStop("找不到引导目标节点");
}

Task<> ZQ_GuideCore::OnHide() { co_await NextFrame(); }

static void SaveGuide(Enum_CD2_1_Guide_gt guide)
{
    const int id = static_cast<int>(guide);
    if (id < 1) return;
    GUserGuideData::Instance().SetCurrentGuideId(id);
    GUserGuideData::Instance().SetGuideComplete(id, GUserGuideState::Complete);
}

void ZQ_GuideCore::Save()
{
    if (!m_GuideData || m_GuideData->s != 1) return;
    // A row can name another step to save in its place: with si 12, step 11 saves 12; with si 0 it
    // saves its own.
    SaveGuide(m_GuideData->si >= 1 ? static_cast<Guide>(m_GuideData->si) : m_GuideData->gt);
}

void ZQ_GuideCore::SaveAsDone() const
{
    if (m_GuideData) SaveGuide(m_GuideData->gt);
}

bool ZQ_GuideCore::IsOver() const
{
    return Completed && m_GuideData && m_GuideData->c == Enum_CD2_1_Guide_c::AutoNextWhenDone;
}

// The member is emptied before the call, so an action that leads back here doesn't run twice.
void ZQ_GuideCore::RunAction1() { std::exchange(m_Action1, {})(); }

void ZQ_GuideCore::AddTarget(Node* target, float width, float height, bool autoSize)
{
    AddTarget(target, ZQ_GuideTargetType::Circle, width, height, autoSize);
}

void ZQ_GuideCore::AddTarget(Node* target, ZQ_GuideTargetType shape, float width, float height, bool autoSize)
{
    const bool isFirst = m_GuideCfgs.empty();
    // A null target isn't added, so if the first one is null, the next gets the row's mark.
    const Mark mark = isFirst && m_GuideData ? m_GuideData->ht : Mark::Highlight;
    if (target) m_GuideCfgs.push_back({mark, target, shape, width, height, autoSize});
}

bool ZQ_GuideCore::PointAt(Node* target, float diameter)
{
    AddTarget(target, diameter, diameter, /*autoSize=*/false);
    return target;
}

Task<> ZQ_GuideFight::Show(ZQ_Guide& guide)
{
    using Rule = Enum_CD2_1_Guide_c;
    co_await ZQ_GuideCore::Show(guide);
    // Without a row the level is neither paused nor continued.
    if (!m_GuideData) co_return ZQDebug::Log("新手引导显示[无引导配置数据]");
    const bool pauses = m_GuideData->c == Rule::PauseClickArea || m_GuideData->c == Rule::PauseClickAnywhere;
    ZQDebug::Log(
        Format(pauses ? "新手引导显示[战斗暂停]{0}" : "新手引导显示[战斗继续]{0}", static_cast<int>(m_GuideType)));
    pauses ? TheLevel().OnGuideTriggerPause() : TheLevel().OnGuideTriggerContinue();
}
