#include "level/view/kitchen/ZQ_MonoDeviceTool.h"

#include "engine/time/Clock.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/kitchen/LookByLevel.h"
#include "level/view/kitchen/ZQ_FightDeviceTip.h"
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
    if (ZQ_MonoDeviceTouch* touch = Touch())
    {
        touch->SetToucheDownCallbackAction({this, &ZQ_MonoDeviceTool::OnTouchDown});
        touch->SetTouchedDoubleCallbackAction({this, &ZQ_MonoDeviceTool::OnTouchDouble});
        touch->SetTouchedTrebleCallbackAction({this, &ZQ_MonoDeviceTool::OnTouchTreble});
    }
    LookByLevel::InitBelow(GetNode());
    OnUpdate();
}

void ZQ_MonoDeviceTool::Bind(ZQ_DeviceTool& slot) { m_DeviceTool = &slot; }

void ZQ_MonoDeviceTool::BindAnimation(const CF3& cfg)
{
    if (Touch() && cfg.p61 > 0) Touch()->BindScale(cfg.p61);
}

void ZQ_MonoDeviceTool::ClearBindAnimation()
{
    if (Touch()) Touch()->ClearBindAnimation();
}

ProgressbarAnchor ZQ_MonoDeviceTool::GetProgressbarAnchor() const
{
    const ZQ_MonoDevice_CookingProgressbar* anchor = Progressbar();
    return anchor ? ProgressbarAnchor{&anchor->GetNode(), anchor->PType} : ProgressbarAnchor{};
}

// ---- showing the status

const ZQ_Food* ZQ_MonoDeviceTool::Food() const { return m_DeviceTool ? m_DeviceTool->GetFood() : nullptr; }

bool ZQ_MonoDeviceTool::SetShown(Component* part, bool isShown)
{
    if (!part || !part->IsEnabled() || part->GetNode().IsActiveSelf() == isShown) return false;
    part->GetNode().SetActive(isShown);
    return true;
}

void ZQ_MonoDeviceTool::OnUpdate()
{
    if (!m_PlaySpecialCookingAnimation) return OnUpdatePause();
    m_SpecialCookingAnimationTime -= Clock::Delta();
    m_PlaySpecialCookingAnimation = m_SpecialCookingAnimationTime > 0;
    if (!m_PlaySpecialCookingAnimation && m_DeviceTool) m_DeviceTool->SetStatus(ZQ_DeviceTool_Status::Idle);
}

void ZQ_MonoDeviceTool::OnUpdatePause()
{
    if (m_PlaySpecialCookingAnimation) return;
    ShowFoodParts();
    OnUpdateComponent();
}

void ZQ_MonoDeviceTool::ShowFoodParts() const
{
    const bool hasFood = Food();
    SetShown(m_ShowFood.Get(), hasFood);
    SetShown(m_HideNoFood.Get(), hasFood);
    SetShown(m_ShowNoFood.Get(), !hasFood);
    SetShown(m_HideFood.Get(), !hasFood);
}

void ZQ_MonoDeviceTool::OnUpdateComponent()
{
    using Status = ZQ_DeviceTool_Status;
    const Status status = m_DeviceTool ? m_DeviceTool->Status() : Status::Idle;
    const ZQ_Food* food = Food();
    if (m_DeviceTool && entityAnimation.Get()) entityAnimation.Get()->UpdateAnimation(status);

    const bool isCooked = status == Status::Cooking1_DonePre || status == Status::Cooking1_Done;
    if (status != Status::Cooking1)
        SetShown(m_StatusCooking.Get(), isCooked && food && food->CanCooking2());
    else if (ShowComponent(m_StatusCooking) && food)
        m_StatusCooking.Get()->SetAnimationDuration(static_cast<float>(food->Cooking1Time()));
    SetShown(m_StatusMoveFood.Get(), status == Status::Cooking1_Move);
    SetShown(m_StatusCooking2.Get(), status == Status::Cooking2);
    SetShown(m_StatusCooking2_Done.Get(), status == Status::Cooking2_Done);
    SetShown(m_StatusReady.Get(), status == Status::Ready);
    SetShown(m_StatusIdle.Get(), ShowsIdle(status));
}

bool ZQ_MonoDeviceTool::ShowsIdle(ZQ_DeviceTool_Status status) const
{
    using Status = ZQ_DeviceTool_Status;
    switch (status)
    {
    case Status::Idle: return true;
    case Status::Cooking1_DonePre:
    case Status::Cooking1_Done: return !Food() || !Food()->CanCooking2();
    case Status::Cooking2: return !m_StatusCooking2.Get();
    case Status::Cooking2_Done: return !m_StatusCooking2_Done.Get();
    case Status::Ready: return !m_StatusReady.Get();
    default: return false;
    }
}

void ZQ_MonoDeviceTool::OnPlayCookingAnimation(int milliseconds)
{
    const float seconds = static_cast<float>(milliseconds) / 1000;
    if (m_PlaySpecialCookingAnimation)
        m_SpecialCookingAnimationTime = std::max(m_SpecialCookingAnimationTime, seconds);
    else if (ShowComponent(m_StatusCooking))
    {
        HideComponent(m_StatusIdle);
        m_PlaySpecialCookingAnimation = true;
        m_SpecialCookingAnimationTime = seconds;
    }
}

// ---- taps

// A setting for players who discard food by accident.
static bool DiscardsByTrebleTap()
{
    return GUserData::Instance().GetConfigValueIntP1(GUserData::Key::S_MistapMode) != 0;
}

void ZQ_MonoDeviceTool::OnTouchDown()
{
    ZQ_FightDeviceTip::OnHideTipIM();
    if (!m_DeviceTool || !TheLevel().EnableTouch()) return;
    const ZQ_DeviceTool_Status before = m_DeviceTool->Status();
    if (before == ZQ_DeviceTool_Status::Cooking1_Move) return;
    m_DeviceTool->Device().OnTouchDown(*m_DeviceTool);
    if (Touch() && m_DeviceTool->Status() != before) Touch()->ResetTouchCount();
}

void ZQ_MonoDeviceTool::OnTouchDouble()
{
    if (TheLevel().EnableTouch() && !DiscardsByTrebleTap()) OnTriggerFoodDiscard();
}

void ZQ_MonoDeviceTool::OnTouchTreble()
{
    if (TheLevel().EnableTouch() && DiscardsByTrebleTap()) OnTriggerFoodDiscard();
}

void ZQ_MonoDeviceTool::OnTriggerFoodDiscard()
{
    if (m_DeviceTool) TheLevel().OnTriggerFoodDiscard(m_DeviceTool->GetFood());
}

void ZQ_MonoDeviceTool::OnSimTouchDown()
{
    if (Touch()) Touch()->SimTouchDownAnimation();
}
