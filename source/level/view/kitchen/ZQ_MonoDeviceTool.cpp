#include "level/view/kitchen/ZQ_MonoDeviceTool.h"

#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/kitchen/LookByLevel.h"
#include "level/view/kitchen/ZQ_FightDeviceTip.h"
#include "level/view/kitchen/ZQ_FoodAni.h"
#include "level/view/kitchen/ZQ_MonoDevice_EntityAnimation.h"
#include "player/stores/GUserData.h"

void ZQ_MonoDeviceTool::Describe(Description<ZQ_MonoDeviceTool>& is)
{
    is.Field("order", &ZQ_MonoDeviceTool::m_Order);
    is.Field("from-level", &ZQ_MonoDeviceTool::m_ShowLv);
    is.Field("only-level", &ZQ_MonoDeviceTool::m_ShowLvEq);
}
REGISTER_COMPONENT(ZQ_MonoDeviceTool);

void ZQ_MonoDeviceTool::Init()
{
    const auto find = [this]<class Part>(Ref<Part>& part) { part = GetNode().GetBelow<Part>(Node::Which::All); };
    find(m_Touch);
    find(m_Storage);
    find(m_Progressbar);
    find(m_StatusIdle);
    find(m_StatusCooking);
    find(m_StatusCooking2);
    find(m_StatusCooking2_Done);
    find(m_ShowFood);
    find(m_ShowNoFood);
    find(entityAnimation);

    if (m_Touch)
    {
        m_Touch->SetToucheDownCallbackAction({this, &ZQ_MonoDeviceTool::OnTouchDown});
        m_Touch->SetTouchedDoubleCallbackAction({this, &ZQ_MonoDeviceTool::OnTouchDouble});
        m_Touch->SetTouchedTrebleCallbackAction({this, &ZQ_MonoDeviceTool::OnTouchTreble});
    }
    LookByLevel::InitBelow(GetNode());
    OnUpdate();
}

ProgressbarAnchor ZQ_MonoDeviceTool::GetProgressbarAnchor() const
{
    return m_Progressbar ? ProgressbarAnchor{&m_Progressbar->GetNode(), m_Progressbar->PType} : ProgressbarAnchor{};
}

// ---- what it looks like

namespace
{
// Answers whether it has just appeared.
bool Show(Component* part, bool isShown)
{
    if (!part || !part->IsEnabled() || part->GetNode().IsActiveSelf() == isShown) return false;
    part->GetNode().SetActive(isShown);
    return isShown;
}
} // namespace

void ZQ_MonoDeviceTool::OnUpdate()
{
    using Status = ZQ_DeviceTool_Status;
    const Status status = m_DeviceTool ? m_DeviceTool->Status() : Status::Idle;
    const ZQ_Food* food = m_DeviceTool ? m_DeviceTool->GetFood() : nullptr;
    Show(m_ShowFood, food);
    Show(m_ShowNoFood, !food);
    if (entityAnimation && m_DeviceTool) entityAnimation->UpdateAnimation(status);

    const bool isDone = status == Status::Cooking1_DonePre || status == Status::Cooking1_Done;
    const bool isCooking = status == Status::Cooking1 || (isDone && food && food->CanCooking2());
    const bool isBurning = status == Status::Cooking2, isBurnt = status == Status::Cooking2_Done;
    const bool hasPicture =
        (isCooking && m_StatusCooking) || (isBurning && m_StatusCooking2) || (isBurnt && m_StatusCooking2_Done);

    if (Show(m_StatusCooking, isCooking) && food)
        if (const ZQ_FoodAni* movement = m_StatusCooking->GetNode().Get<ZQ_FoodAni>())
            movement->SetAnimationDuration(food->Cooking1Time());
    Show(m_StatusCooking2, isBurning);
    Show(m_StatusCooking2_Done, isBurnt);
    Show(m_StatusIdle, !hasPicture);
}

void ZQ_MonoDeviceTool::BindAnimation(const CF3& cfg)
{
    if (m_Touch && cfg.p61 > 0) m_Touch->BindScale(cfg.p61);
}

void ZQ_MonoDeviceTool::OnSimTouchDown()
{
    if (m_Touch) m_Touch->SimTouchDownAnimation();
}

// ---- taps

namespace
{
bool DiscardsByThreeTaps() { return GUserData::Instance().GetConfigValueIntP1(GUserData::Key::S_MistapMode) != 0; }
} // namespace

void ZQ_MonoDeviceTool::OnTouchDown()
{
    ZQ_FightDeviceTip::OnHideTipIM();
    if (!m_DeviceTool || !ZQ_FightManager::Instance().EnableTouch()) return;
    const ZQ_DeviceTool_Status before = m_DeviceTool->Status();
    m_DeviceTool->Device().OnTouchDown(*m_DeviceTool);
    if (m_DeviceTool->Status() != before) m_Touch->ResetTouchCount();
}

// The player has chosen which of them throws food away, after one dish too many that he didn't mean to.
void ZQ_MonoDeviceTool::OnTouchDouble()
{
    if (!DiscardsByThreeTaps()) OnTriggerFoodDiscard();
}

void ZQ_MonoDeviceTool::OnTouchTreble()
{
    if (DiscardsByThreeTaps()) OnTriggerFoodDiscard();
}

void ZQ_MonoDeviceTool::OnTriggerFoodDiscard()
{
    ZQ_FightManager& level = ZQ_FightManager::Instance();
    if (m_DeviceTool && level.EnableTouch()) level.OnTriggerFoodDiscard(m_DeviceTool->GetFood());
}
