/*
 * Runs one slot: it owns the food on it, moves it from cooking to done, burning and burnt, and
 * decides what a tap on it does. Food arrives stored, stacked, cooking or as a merge result, and
 * each way sets the status from which the next update goes on. An update first drops a food that
 * is gone, then makes at most a step or so of progress for the current status, and an idle slot
 * may produce food instead. Scripted devices leave this path early and use their own update. The
 * view can be absent, so its uses are guarded.
 */
#include "level/engine/cooking/ZQ_DeviceTool.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

namespace
{
bool IsUsing(Enum_CD0_GConfig_data booster)
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    return run && run->IsUsingItem(booster);
}

// A booster does the player's work. In a lesson it would take away the food that this points at.
bool IsHelping(Enum_CD0_GConfig_data booster) { return IsUsing(booster) && !LevelHooks::isLessonShown(); }
} // namespace

ZQ_DeviceTool::ZQ_DeviceTool(ZQ_Device& device, DeviceToolView& view) : m_Device(device), m_ToolObject(&view)
{
    view.Bind(*this);
    m_Progressbar.SetAnchor(view.GetProgressbarAnchor());
}

ZQ_DeviceTool::~ZQ_DeviceTool() = default;

int ZQ_DeviceTool::DeviceId() const { return m_Device.Id; }
int ZQ_DeviceTool::Order() const { return m_ToolObject ? m_ToolObject->Order() : 0; }
bool ZQ_DeviceTool::HaveStorage() const { return m_ToolObject && m_ToolObject->StorageNode(); }

bool ZQ_DeviceTool::CanTakeOneMore(int foodId) const
{
    // A reservation blocks only an empty slot. A stack of the same food can still grow: with a
    // maximum of 5 it has room at 4, but not at 5.
    if (!m_Food) return HaveStorage() && !StorageFoodFlag;
    const FoodView* stack = HaveFood(foodId) ? m_Food->FoodObject() : nullptr;
    return stack && stack->IsStackable() && stack->StackCount < m_Food->GetMaxSize();
}

// ---- placing food

void ZQ_DeviceTool::ExpectFoodFrom(const ZQ_DeviceTool* source) const
{
    if (m_ToolObject && source && source->m_ToolObject) m_ToolObject->ExpectFoodFrom(*source->m_ToolObject);
}

void ZQ_DeviceTool::Take(std::unique_ptr<ZQ_Food> food)
{
    if (m_Food) m_Food->OnDestory(); // a script cooks on a slot that wasn't empty
    // The assignment deletes the old food, so it must be told before this. The new one has to
    // exist, because it is used right after, and its arrival ends any reservation.
    m_Food = std::move(food);
    m_Food->PutOn(*this);
    StorageFoodFlag = false;
}

void ZQ_DeviceTool::OnStorageFood(std::unique_ptr<ZQ_Food> food)
{
    Take(std::move(food));
    // Stored food skips cooking. The next regular update turns this status into Cooking1_Done,
    // from where it can be served or start to burn.
    m_Status = ZQ_DeviceTool_Status::Cooking1_DonePre;
    m_Food->OnRefreshFoodObject({.popsIn = true});
}

bool ZQ_DeviceTool::OnStackFood(int foodId, int count)
{
    FoodView* stack = HaveFood(foodId) ? m_Food->FoodObject() : nullptr;
    if (!stack) return false;
    // The script limit counts first, and the food's own maximum only once that limit is reached.
    // With a script limit of 3, a stack of 1 that is offered 3 stops at 3, even if its own maximum
    // is 5. Without a script limit, a stack of 4 with a maximum of 5 takes one of 3 units and
    // still returns true.
    int most = ZQ_Device::GetFoodMaxStack(foodId);
    if (stack->StackCount >= most) most = stack->IsStackable() ? m_Food->GetMaxSize() : 0;
    if (stack->StackCount >= most) return false;
    stack->StackCount = std::min(stack->StackCount + count, most);
    stack->Init();
    StorageFoodFlag = false;
    return true;
}

void ZQ_DeviceTool::OnStartCookingNewFood(std::unique_ptr<ZQ_Food> food)
{
    Take(std::move(food));
    // A cooking time below 1 finishes within this call, so the slot never enters Cooking1.
    if (m_Food->Cooking1Time() < 1) return FinishCooking({.pop = true});
    m_Status = ZQ_DeviceTool_Status::Cooking1;
    ShowCooking();
}

void ZQ_DeviceTool::ShowCooking()
{
    if (m_ToolObject) m_ToolObject->OnOnCheckAnimation1();
    m_Food->OnRefreshFoodObject();
    if (FoodView* view = m_Food->FoodObject()) view->SetCookingDuration(static_cast<float>(m_Food->Cooking1Time()));
}

void ZQ_DeviceTool::OnChangeFood(int targetId)
{
    if (!m_Food) return;
    m_Food->ChangeFood(targetId);
    StorageFoodFlag = false;
    // The same food object stays and goes through done again, even if it was already burning; its
    // timer restarts when it next enters Cooking2.
    m_Status = ZQ_DeviceTool_Status::Cooking1_DonePre;
}

bool ZQ_DeviceTool::OnGenerateFood(int foodId)
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    // This slot is passed as the tapped one, so a recipe prefers it when it is a candidate, but
    // the food may also land on another device.
    if (!run || !run->Recipes().OnGenerateNewFood(this, foodId)) return false;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::TapCookFood);
    return true;
}

// ---- taps

bool ZQ_DeviceTool::OnTouchDown(ZQ_DeviceTool* source)
{
    if (m_Food && TheLevel().OnTriggerFoodServe(*m_Food)) return true;
    if (m_Device.IsScripted && m_Device.OnTouchDownVisual(*this, source)) return true;
    if (!m_Device.Cfg) return false;
    // The one-shot action doesn't use up the tap, which goes on to cooking or producing. The food
    // is tested again after it, since the action may have changed the slot.
    DoTouchOnceAction();
    if (m_Food && TheLevel().OnTriggerFoodCooking(this, *m_Food)) return true;
    const CF3& cfg = *m_Device.Cfg;
    // The list is tried in order and stops at the first food that finds a slot, so one tap
    // produces at most one food here.
    return cfg.production == Enum_CF3_m::Manual &&
           std::ranges::any_of(cfg.CreateFoodList, [this](int food) { return OnGenerateFood(food); });
}

void ZQ_DeviceTool::DoTouchOnceAction()
{
    if (m_TouchOnceAction)
    {
        m_Device.TouchActionOnceAll = false;
        // The action is taken out before it runs, so it runs once and may set its successor. It
        // also cancels the request for all slots: if A and B have actions, a tap on A runs only
        // A's, while a tap on a slot without one runs both, provided the flag is set.
        return std::exchange(m_TouchOnceAction, {})();
    }
    if (!std::exchange(m_Device.TouchActionOnceAll, false)) return;
    for (const auto& slot : m_Device.Tools()) std::exchange(slot->m_TouchOnceAction, {})();
}

// ---- updates

void ZQ_DeviceTool::OnUpdate(float seconds)
{
    using Status = ZQ_DeviceTool_Status;
    // This comes first, so the code below sees the slot as empty in the same update and can set it
    // to idle. Production then starts with the next update at the earliest.
    DropRemovedFood();
    if (m_ToolObject) m_ToolObject->OnUpdate();
    if (m_Device.IsScripted) return OnVisualUpdate(seconds);
    if (m_Status == Status::Idle) return ProduceAutomatically();
    if (!m_Food) return OnFoundEmpty();
    switch (m_Status)
    {
    case Status::Cooking1: return OnUpdateCooking1(seconds);
    case Status::Cooking1_DonePre:
        m_Food->OnUpdate(seconds);
        m_Status = Status::Cooking1_Done;
        break;
    case Status::Cooking1_Done: OnUpdateItemAutoServe(); return OnUpdateCooking1_Done(seconds);
    case Status::Cooking2:
        // A food that was served in this update must not burn in it as well.
        if (!OnUpdateItemAutoServe()) OnUpdateCooking2(seconds);
        break;
    case Status::Cooking2_Done: m_Food->OnUpdate(seconds); break;
    case Status::Ready: OnUpdateItemAutoServe(); break;
    default: break;
    }
}

void ZQ_DeviceTool::DropRemovedFood()
{
    if (!m_Food || !m_Food->IsGone() || m_Food->GuideDestory) return;
    // The slot is emptied before the food is told, so it no longer holds the food during that
    // call. The food is deleted when this function ends.
    const std::unique_ptr<ZQ_Food> gone = std::move(m_Food);
    gone->OnDestory();
}

void ZQ_DeviceTool::SetIdle()
{
    m_Status = ZQ_DeviceTool_Status::Idle;
    m_Progressbar.Hide();
}

void ZQ_DeviceTool::OnFoundEmpty()
{
    if (!SpecialAnimationStatus) SetIdle();
}

void ZQ_DeviceTool::ProduceAutomatically()
{
    if (!m_Device.Cfg || m_Device.Cfg->production == Enum_CF3_m::Manual) return;
    const CF3& cfg = *m_Device.Cfg;
    const bool fillsAnother = cfg.production == Enum_CF3_m::AutoUntilDeviceID1Full;
    if (fillsAnother)
    {
        const ZQ_FightDataManager* run = TheLevel().FightData();
        const ZQ_Device* other = run ? run->GetDeviceById(cfg.fills) : nullptr;
        if (!other || !other->CanStorageFood(ZQ_Device::AnyFood)) return;
    }
    // When filling another device, the slot stops after one food, so the next update checks again
    // whether that device is full. Otherwise it tries the whole list: with two foods, both may be
    // placed in one update.
    for (const int food : cfg.CreateFoodList)
        if (OnGenerateFood(food) && fillsAnother) return;
}

void ZQ_DeviceTool::OnUpdateCooking1(float seconds)
{
    m_Food->OnUpdate(seconds);
    if (IsHelping(Enum_CD0_GConfig_data::InstantCook)) return FinishCooking({.stars = true});
    m_Progressbar.OnUpdateCooking1(m_Food->Cooking1Progress());
    if (m_Food->Cooking1Progress() >= 100) FinishCooking({.pop = true});
}

void ZQ_DeviceTool::FinishCooking(ZQ_Food::DoneEffects effects)
{
    // Only a food with a recipe has a result to turn into; one without ends its cooking by the
    // scripted path.
    if (!m_Food->HasRecipe()) return FinishScriptedCooking(effects);
    m_Food->FoodCooked(effects);
    m_Status = ZQ_DeviceTool_Status::Cooking1_DonePre;
    m_Progressbar.Hide();
}

void ZQ_DeviceTool::OnUpdateCooking1_Done(float seconds)
{
    // A tutorial's speed-up ends with the cooking, so it can't hurry the burning that follows. The
    // timer restarts below for the same kind of reason: burning is measured from zero, not from
    // the start of cooking.
    m_Food->SetGuideSpeedup(1);
    m_Food->OnUpdate(seconds);
    if (!m_Food->CanCooking2()) return;
    m_Status = ZQ_DeviceTool_Status::Cooking2;
    m_Food->RestartTimer();
    m_Progressbar.Hide();
}

void ZQ_DeviceTool::OnUpdateCooking2(float seconds)
{
    m_Food->OnUpdate(seconds);
    if (m_Food->SuperCookFlag()) return m_Progressbar.UpdateProgressBarCooking2SuperCook();
    // This booster takes no food away, so it also works during a lesson. Once the flag is set,
    // later updates return above, before the burn check.
    if (IsUsing(Enum_CD0_GConfig_data::UltraCooker)) m_Food->SetSuperCookFlag();
    m_Progressbar.OnUpdateCooking2(m_Food->Cooking2Progress());
    if (!m_Food->IsCooking2Completed()) return;
    m_Food->FoodOverCooked();
    m_Status = ZQ_DeviceTool_Status::Cooking2_Done;
    m_Progressbar.Hide();
    TheLevel().OnTriggerCondition_Burnt(*m_Food);
}

bool ZQ_DeviceTool::OnUpdateItemAutoServe()
{
    // Serving comes last because it is the one part with an effect; the others only test whether
    // it may happen.
    return IsHelping(Enum_CD0_GConfig_data::AutoServing) && m_Food && m_Food->CanServe() &&
           TheLevel().ServeFood(*m_Food);
}

void ZQ_DeviceTool::EnableGuideSpeed(float scale)
{
    if (m_Food) m_Food->SetGuideSpeedup(scale);
}

// Food that has just finished cooking still enters Cooking2, but its burn timer doesn't run.
void ZQ_DeviceTool::OnUpdatePause(float seconds)
{
    DropRemovedFood();
    // Food in any other status waits. A food still in Cooking1_DonePre stays there until the
    // regular updates resume.
    if (m_Food && m_Status == ZQ_DeviceTool_Status::Cooking1_Done) OnUpdateCooking1_Done(seconds);
    if (m_ToolObject) m_ToolObject->OnUpdatePause();
    if (SpecialAnimationStatus) return;
    if (m_Food)
        m_Food->OnRefreshFoodObject();
    else
        SetIdle();
}

void ZQ_DeviceTool::RestFoodStatus()
{
    if (m_Food && m_Status == ZQ_DeviceTool_Status::CookingDuration)
    {
        m_Food->ResetCookingDurationProgress();
        return m_Progressbar.ResetDurationAnimation();
    }
    const bool isBurnt = m_Status == ZQ_DeviceTool_Status::Cooking2_Done;
    // Burning and burnt food both end up in Cooking2 with a fresh timer, so a food that was 80
    // percent of the way to burnt starts again from 0. Food that is cooking or just done stays as
    // it is.
    if (!m_Food || (!isBurnt && m_Status != ZQ_DeviceTool_Status::Cooking2)) return;
    m_Food->ResetCookingDurationProgress();
    m_Food->RestartTimer();
    m_Status = ZQ_DeviceTool_Status::Cooking2;
}
