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
    if (m_GuideData) return;
    ZQDebug::LogError(Format("找不到引导配置数据:{0}", static_cast<int>(m_GuideType)));
    ErrorStop();
}

Task<> ZQ_GuideCore::Show(ZQ_Guide& guide)
{
    if (m_GuideData) guide.SetBackgroundAlpha(ZQ_Guide::Dimming(m_GuideData->b));
    co_await NextFrame();
}

Task<> ZQ_GuideCore::OnShow(ZQ_Guide& guide)
{
    co_await Delay(20);
    if (ZQ_Guide::CurrentStep() != this) co_return; // it was closed meanwhile
    if (!m_GuideData) co_return ErrorStop();
    ClearTarget();
    if (FindTargets()) co_return guide.ShowTarget(*this);
    if (ZQ_Guide::CurrentStep() != this) co_return; // it has ended itself
    ZQDebug::LogError(Format("找不到引导目标节点:{0}", static_cast<int>(m_GuideType)));
    ErrorStop();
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
    SaveGuide(m_GuideData->si >= 1 ? static_cast<Guide>(m_GuideData->si) : m_GuideData->gt);
}

void ZQ_GuideCore::SaveAsDone() const
{
    if (m_GuideData) SaveGuide(m_GuideData->gt);
}

bool ZQ_GuideCore::WantsNext() const
{
    return DoNext || (Completed && m_GuideData && m_GuideData->c == Enum_CD2_1_Guide_c::AutoNextWhenDone);
}

void ZQ_GuideCore::RunAction1() { std::exchange(m_Action1, {})(); }

void ZQ_GuideCore::AddTarget(Node* target, float width, float height, bool autoSize)
{
    AddTarget(target, ZQ_GuideTargetType::Circle, width, height, autoSize);
}

void ZQ_GuideCore::AddTarget(Node* target, ZQ_GuideTargetType shape, float width, float height, bool autoSize)
{
    if (target)
        m_GuideCfgs.push_back(
            {m_GuideData ? m_GuideData->ht : Mark::Highlight, target, shape, width, height, autoSize});
}

bool ZQ_GuideCore::PointAt(Node* target, float diameter)
{
    AddTarget(target, diameter, diameter, /*autoSize=*/false);
    return target;
}

bool ZQ_GuideCore::PointAtBar(Node* target)
{
    AddTarget(target, ZQ_GuideTargetType::RoundedRect, 0, 0, /*autoSize=*/true);
    return target;
}

Task<> ZQ_GuideFight::Show(ZQ_Guide& guide)
{
    using Rule = Enum_CD2_1_Guide_c;
    co_await ZQ_GuideCore::Show(guide);
    if (!m_GuideData) co_return;
    const bool pauses = m_GuideData->c == Rule::PauseClickArea || m_GuideData->c == Rule::PauseClickAnywhere;
    ZQDebug::Log(
        Format(pauses ? "新手引导显示[战斗暂停]{0}" : "新手引导显示[战斗继续]{0}", static_cast<int>(m_GuideType)));
    pauses ? TheLevel().OnGuideTriggerPause() : TheLevel().OnGuideTriggerContinue();
}
