/*
 * Builds a guide step from a table row and holds or runs the level around it. OnInitConfig fills
 * m_row, OnShow looks for the target and FindTargets points at it. A step that awaits a food ends
 * when OnUpdate sees it, the others by a tap, which OnNext passes on before it asks for the
 * following step.
 */
#include "tutorial/lessons/new_dish/ZQ_Guide_NewFood.h"

#include "engine/base/Format.h"
#include "tutorial/lessons/level/LevelTargets.h"
#include "tutorial/lessons/new_dish/ZQ_FightGuideFoodGuide.h"

void ZQ_Guide_NewFood::OnInitConfig()
{
    using Ending = Enum_CD2_1_Guide_c;
    const CF1& step = *m_GuideCfg;
    m_row.text = step.GuideText();
    m_row.b = Enum_CD2_1_Guide_b::DimLight;
    m_row.ht = step.GuideHasHand()     ? Mark::Highlight_Chalk_Hand
               : step.GuideHasCircle() ? Mark::Highlight_Chalk
                                       : Mark::Highlight;
    // An awaited food decides first: a row with awaited food 5 and device 3 ends by itself, not by
    // a tap.
    m_row.c = IsWaiting()                                          ? Ending::AutoNextWhenDone
              : step.GuidedDevice() >= 1 || step.GuidedFood() >= 1 ? Ending::PauseClickArea
                                                                   : Ending::ClickAnywhereContinue;
    m_GuideData = &m_row;
}

Task<> ZQ_Guide_NewFood::Show(ZQ_Guide& guide)
{
    co_await ZQ_GuideCore::Show(guide);
    // An awaited food can only turn up while the level runs.
    IsWaiting() ? TheLevel().OnGuideTriggerContinue() : TheLevel().OnGuideTriggerPause();
}

// The food may still be on its way from the step before.
Task<> ZQ_Guide_NewFood::OnShow(ZQ_Guide& guide)
{
    constexpr int Tries = 3, BetweenTries = 50;
    // Each miss is followed by 50 ms, the third too, so giving up takes 150 ms.
    for (int i = 0; i < Tries && !(m_target = NewDishTarget::Find(*m_GuideCfg)); i++) co_await Delay(BetweenTries);
    if (!m_target && m_GuideCfg->GuideText() < 1 && IsWaiting() && IsAwaitedFoodThere())
    {
        DoNext = true;
        co_return;
    }
    co_await ZQ_GuideCore::OnShow(guide);
    // Also without a target. When the window changes its shape, the row of GuideData puts her there again.
    if (ZQ_Guide::CurrentStep() == this) guide.SetCharacterPosition(0, 1.5f);
}

bool ZQ_Guide_NewFood::FindTargets()
{
    const CF1& step = *m_GuideCfg;
    // Only a step without text needs its target; one with text is shown anyway, so PointAt's
    // result below is ignored.
    if (!m_target && step.GuideText() < 1)
        return ErrorStop(Format("食物强引导:[{0}]找不到设备{1},菜品{2},语言ID为:{3},等待食物:{4}", step.id,
                                step.GuidedDevice(), step.GuidedFood(), step.GuideText(), step.AwaitedFood()));
    if (m_target.food) m_target.food->SetGuideSpeedup(3);
    PointAt(m_target.Place(), 180);
    return true;
}

bool ZQ_Guide_NewFood::IsAwaitedFoodThere() const { return LevelTargets::IsThere(m_GuideCfg->AwaitedFood()); }

void ZQ_Guide_NewFood::OnUpdate(float seconds)
{
    constexpr float BetweenLooks = 0.2f;
    m_UpdateDelay += seconds;
    if (m_UpdateDelay < BetweenLooks) return;
    m_UpdateDelay = 0;
    if (IsWaiting() && IsAwaitedFoodThere()) Completed = true;
}

void ZQ_Guide_NewFood::OnNext()
{
    if (!IsWaiting()) Tap();
    ZQ_FightGuideFoodGuide::OnCheckGuide();
}

// The overlay has taken the player's tap. In a scripted kitchen, one that the slot has no use for goes to the linked device.
void ZQ_Guide_NewFood::Tap() const
{
    ZQ_DeviceTool* slot = m_target.food ? m_target.food->Slot() : m_target.slot.Get();
    // OnTouchDown is the tap itself and runs for any slot found. The link is tried only if it
    // returns false and the target isn't a food.
    if (!slot || slot->OnTouchDown() || m_target.food || !TheLevel().VisualConfig()) return;
    const int linked = TheLevel().VisualConfig()->GetVisualDeviceTouchLink(slot->DeviceId());
    if (ZQ_Device* device = TheLevel().FightData()->GetDeviceById(linked)) device->OnTouchDownLink(slot);
}
