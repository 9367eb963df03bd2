/*
 * Connects one slot of a device with the nodes that show it. OnUpdate reads the slot's status and
 * food and switches the marked parts of the look to match, but leaves them alone while a special
 * cooking animation counts down. For a slot with a travelling cook the status goes the other way:
 * the cook's animation sets it first. Taps pass through OnTouchDown to the device, and double or
 * treble taps offer food for discarding.
 */
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/kitchen/FoodHop.h"
#include "level/view/kitchen/LookByLevel.h"
#include "level/view/kitchen/ZQ_FightDeviceTip.h"
#include "level/view/scripted/ThrownFoodParts.h"
#include "player/stores/UserSettings.h"

void ZQ_MonoDeviceTool::Describe(Description<ZQ_MonoDeviceTool>& is)
{
    is.Field("order", &ZQ_MonoDeviceTool::m_Order);
    is.Field("from-level", &ZQ_MonoDeviceTool::m_ShowLv);
    is.Field("only-level", &ZQ_MonoDeviceTool::m_ShowLvEq);
    is.Field("cook", &ZQ_MonoDeviceTool::m_Animation1LinkedDeviceId);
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
    if (auto* throwPoint = GetNode().GetBelow<ZQ_VisualDevice_FoodThrowPoint>()) throwPoint->Init();
    LookByLevel::InitBelow(GetNode());
    // ZQ_MonoDevice calls Init before it adds this view to the device. Without a slot the status
    // counts as Idle and the food as none, so the look starts out empty.
    OnUpdate();
}

void ZQ_MonoDeviceTool::Bind(ZQ_DeviceTool& slot) { m_DeviceTool = &slot; }
ZQ_DeviceTool* ZQ_MonoDeviceTool::Slot() const { return m_DeviceTool; }

void ZQ_MonoDeviceTool::BindAnimation(const CF3& cfg)
{
    const CF9::Helper* scripts = TheLevel().VisualConfig();
    // The link in the device's config wins when it is 1 or more. Otherwise the level's visual
    // config is asked by device id, and without one the value stays below 1 and links nothing.
    const int linked =
        cfg.alsoAnimates < 1 && scripts ? scripts->GetVisualDeviceTouchAnimationLink(cfg.id) : cfg.alsoAnimates;
    if (Touch() && linked > 0) Touch()->BindScale(linked);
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

void ZQ_MonoDeviceTool::ExpectFoodFrom(const DeviceToolView& source)
{
    // A source without a storage node counts from its own node.
    const Node *here = StorageNode(), *there = source.StorageNode() ? source.StorageNode() : &source.GetNode();
    // The offset points from here to the source: from x = 3 to x = 1 it is 2, so the food starts 2
    // to the right. A hop that is still running is reused, and what it carries flies on.
    if (here && here != there) GetNode().GetOrAdd<FoodHop>().Expect(there->Position().xy() - here->Position().xy());
}

// ---- showing the status

const ZQ_Food* ZQ_MonoDeviceTool::Food() const { return m_DeviceTool ? m_DeviceTool->GetFood() : nullptr; }

// Returns true only when the node was really switched. A part that is missing, disabled or already
// as wanted gives false, so repeated updates cost little and don't restart anything.
bool ZQ_MonoDeviceTool::SetShown(Component* part, bool isShown)
{
    if (!part || !part->IsEnabled() || part->GetNode().IsActiveSelf() == isShown) return false;
    part->GetNode().SetActive(isShown);
    return true;
}

void ZQ_MonoDeviceTool::OnUpdate()
{
    // While the special animation runs, neither the parts nor the cook are updated, or the slot's
    // real status would switch the cooking part off again.
    if (!m_PlaySpecialCookingAnimation)
    {
        ShowFoodParts();
        OnInitAnimation1();
        return OnUpdateComponent();
    }
    m_SpecialCookingAnimationTime -= Clock::Delta();
    m_PlaySpecialCookingAnimation = m_SpecialCookingAnimationTime > 0;
    // The look itself changes only with the next update, which finds the flag cleared and the slot
    // idle.
    if (!m_PlaySpecialCookingAnimation && m_DeviceTool) m_DeviceTool->SetStatus(ZQ_DeviceTool_Status::Idle);
}

void ZQ_MonoDeviceTool::OnUpdatePause()
{
    // The countdown isn't touched here, so a special animation keeps its remaining time through a
    // pause. Slots served by a travelling cook are left as they are.
    if (m_PlaySpecialCookingAnimation || m_Animation1LinkedDeviceId > 0) return;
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
    // A food that can burn keeps the cooking part on through both done states, until Cooking2
    // takes over. For any other food, and in the remaining statuses, the part goes off.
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
    // The reverse of the rule for the cooking part: that one stays on for a food that can burn, so
    // idle shows only for other food or none.
    case Status::Cooking1_DonePre:
    case Status::Cooking1_Done: return !Food() || !Food()->CanCooking2();
    case Status::Cooking2: return !m_StatusCooking2.Get();
    case Status::Cooking2_Done: return !m_StatusCooking2_Done.Get();
    case Status::Ready: return !m_StatusReady.Get();
    // Cooking1 and Cooking1_Move end here, so idle stays off for them even when the look has no
    // part of their own.
    default: return false;
    }
}

void ZQ_MonoDeviceTool::OnPlayCookingAnimation(int milliseconds)
{
    const float seconds = static_cast<float>(milliseconds) / 1000;
    // Overlapping calls keep the longer time: with 0.4 s left, a call for 300 ms changes nothing,
    // and one for 600 ms extends it to 0.6 s.
    if (m_PlaySpecialCookingAnimation)
        m_SpecialCookingAnimationTime = std::max(m_SpecialCookingAnimationTime, seconds);
    else if (ShowComponent(m_StatusCooking))
    {
        // Must be done by hand, because OnUpdate doesn't reach OnUpdateComponent while the flag is
        // set.
        HideComponent(m_StatusIdle);
        m_PlaySpecialCookingAnimation = true;
        m_SpecialCookingAnimationTime = seconds;
    }
}

void ZQ_MonoDeviceTool::ShowTip() const { ZQ_FightDeviceTip::OnShowTip(GetNode()); }

// ---- the travelling cook, who stays at home while a booster cooks everything at once

static bool CooksInstantly() { return TheLevel().FightData()->IsUsingItem(Enum_CD0_GConfig_data::InstantCook); }

void ZQ_MonoDeviceTool::OnOnCheckAnimation1()
{
    if (m_Animation1LinkedDeviceId < 1 || CooksInstantly()) return;
    const ZQ_Device* home = TheLevel().FightData()->FindDevice(m_Animation1LinkedDeviceId);
    if (!home || !home->DeviceObj) return;
    // Marks all slots of the home device, not just the one the cook stands on, and does so before
    // he is looked up.
    for (const auto& slot : home->Tools()) slot->SpecialAnimationStatus = true;
    // The search includes inactive nodes, since the cook's part may be switched off at that
    // moment.
    if (auto* cook = home->DeviceObj->GetNode().GetBelow<ZQ_MonoDevice_Status_CookingAnimation1>(Node::Which::All))
        cook->AddTargetTool(*this);
    else
        ZQDebug::LogError(Format("烹饪设备[{0}]特殊的动画不存在！请检查！", m_Animation1LinkedDeviceId));
}

// The cook's own slot counts as cooking until he is back, also when the booster begins while he is away.
void ZQ_MonoDeviceTool::OnInitAnimation1()
{
    const ZQ_MonoDevice_Status_CookingAnimation1* cook = m_travellingCook.Get();
    // With the booster on and the cook at home, the status isn't touched, so the slot keeps what
    // the cooking itself sets.
    if (!cook || !m_DeviceTool || (!m_isCookAway && CooksInstantly())) return;
    m_isCookAway = cook->EnableAnimation();
    // Written on each update that gets here, so a status set elsewhere on this slot lasts only
    // until the next one.
    m_DeviceTool->SetStatus(m_isCookAway ? ZQ_DeviceTool_Status::Cooking1 : ZQ_DeviceTool_Status::Idle);
}

// ---- taps

void ZQ_MonoDeviceTool::OnTouchDown()
{
    // Comes before the checks, so even a tap that has no effect removes the hint.
    ZQ_FightDeviceTip::OnHideTipIM();
    if (!m_DeviceTool || !TheLevel().EnableTouch()) return;
    const ZQ_DeviceTool_Status before = m_DeviceTool->Status();
    // The food is already on its way to another device, so the tap is dropped.
    if (before == ZQ_DeviceTool_Status::Cooking1_Move) return;
    m_DeviceTool->Device().OnTouchDown(*m_DeviceTool);
    // A tap that changed the status has done its work. Without the reset, a quick second tap would
    // count as a double tap and could discard the food that the first one dealt with.
    if (Touch() && m_DeviceTool->Status() != before) Touch()->ResetTouchCount();
}

void ZQ_MonoDeviceTool::OnTouchDouble()
{
    // The setting makes the two gestures exclusive: when three taps discard, the second does
    // nothing, and when two do, the third does nothing.
    if (TheLevel().EnableTouch() && !TheSettings().DiscardsByTripleTap()) OnTriggerFoodDiscard();
}

void ZQ_MonoDeviceTool::OnTouchTreble()
{
    if (TheLevel().EnableTouch() && TheSettings().DiscardsByTripleTap()) OnTriggerFoodDiscard();
}

void ZQ_MonoDeviceTool::OnTriggerFoodDiscard()
{
    // The tapped slot's own food comes first, and the other slots are tried only if the level
    // doesn't accept it.
    if (!m_DeviceTool || TheLevel().OnTriggerFoodDiscard(m_DeviceTool->GetFood())) return;
    if (!m_DeviceTool->Device().IsTouchAll()) return;
    // Goes through the slots in the device's order, the tapped one included, and stops at the
    // first that the level accepts, so one gesture discards no more than one food.
    for (const auto& other : m_DeviceTool->Device().Tools())
        if (TheLevel().OnTriggerFoodDiscard(other->GetFood())) return;
}
