// A slot of a scripted device and its food: cooking for a script's time, shelf times, side dishes.

#include "level/engine/run/ZQ_FightManager.h"

// ---- the slot

bool ZQ_DeviceTool::Visual_OnCookFood(int foodId, int mileseconds)
{
    // Without a food id the slot stays as it is, including whatever it is cooking.
    if (foodId < 1) return false;
    Take(std::make_unique<ZQ_Food>(foodId, DeviceId()));
    Visual_OnCookFood(mileseconds);
    return true;
}

void ZQ_DeviceTool::Visual_OnCookFood(int mileseconds)
{
    // The status is set even on an empty slot. The next OnVisualUpdate then finds no food and goes
    // to OnFoundEmpty.
    m_Status = ZQ_DeviceTool_Status::Cooking1;
    if (!m_Food) return;
    m_Food->SetCookingTime(mileseconds);
    ShowCooking();
    m_Food->Visual_PlaySound();
}

void ZQ_DeviceTool::Visual_OnTouchOnce(ZQ_DeviceTool* source)
{
    // The slot's own action takes precedence. One taken from `source` is moved, not copied, so
    // that the other slot can't run it again.
    if (!m_TouchOnceAction && source) m_TouchOnceAction = std::exchange(source->m_TouchOnceAction, {});
    DoTouchOnceAction();
}

void ZQ_DeviceTool::ChangeStatus(ZQ_DeviceTool_Status status)
{
    // Scripts can only ask for Ready. Every other status is ignored, since those follow from
    // cooking and shelf time.
    if (status != ZQ_DeviceTool_Status::Ready) return;
    m_Status = status;
    m_Progressbar.Hide();
}

void ZQ_DeviceTool::PlayCookingAnimation(int milliseconds) const
{
    if (m_ToolObject) m_ToolObject->OnPlayCookingAnimation(milliseconds);
}

void ZQ_DeviceTool::OnVisualUpdate(float seconds)
{
    using Status = ZQ_DeviceTool_Status;
    if (m_Status == Status::Idle) return;
    // This comes before the check for food, so the withering time runs out even if the food has
    // been removed meanwhile.
    if (m_Status == Status::CookingDurationDone) return OnUpdateWithered(seconds);
    if (!m_Food) return OnFoundEmpty();
    switch (m_Status)
    {
    case Status::Cooking1: return OnUpdateCooking1(seconds);
    case Status::Cooking1_DonePre: m_Status = Status::Cooking1_Done; break;
    case Status::Cooking1_Done:
        OnUpdateItemAutoServe();
        OnUpdateCooking1_Done(seconds);
        // The status is read again because the calls above may have moved the slot on. Shelf time
        // must not start over a newer status.
        if (m_Status == Status::Cooking1_Done) StartShelfTime();
        break;
    case Status::Cooking2:
        if (!m_Food->CanCooking2()) // a script has made something else of it
        {
            m_Status = Status::Cooking1_Done;
            return m_Progressbar.Hide();
        }
        if (!OnUpdateItemAutoServe()) OnUpdateCooking2(seconds);
        break;
    case Status::Ready: OnUpdateItemAutoServe(); [[fallthrough]];
    case Status::Cooking2_Done: return m_Food->OnUpdate(seconds);
    case Status::CookingDuration: return OnUpdateShelfTime(seconds);
    default: break;
    }
}

// The script that waits for this slot decides what the food becomes.
void ZQ_DeviceTool::FinishScriptedCooking(ZQ_Food::DoneEffects effects)
{
    // The mark is added, not assigned, so a later cooking without stars doesn't erase it.
    // Visual_ChangeFood spends it.
    m_Food->Visual_ItemEffect |= effects.stars && m_Food->Cooking1Time() > 0;
    m_Status = ZQ_DeviceTool_Status::Cooking1_Done;
    m_Progressbar.Hide();
}

void ZQ_DeviceTool::StartShelfTime()
{
    // A food without a shelf time leaves the slot at Cooking1_Done, where this is asked again each
    // frame. The answer goes by the food's current id.
    if (!m_Food->CheckDuration()) return;
    m_Status = ZQ_DeviceTool_Status::CookingDuration;
    m_Progressbar.OnChangeCookingDuration();
}

void ZQ_DeviceTool::OnUpdateShelfTime(float seconds)
{
    m_Food->OnUpdate(seconds);
    m_Food->SpendShelfTime(seconds);
    if (m_Food->ShelfTimeLeft() > 0) return m_Progressbar.OnUpdateCookingDuration(m_Food->ShelfTimeLeft());
    // With nothing to wither into, the slot is free at once and the food is used up. Otherwise the
    // slot stays occupied for the time that OnUpdateWithered counts from 0, and the same food
    // takes on the withered id.
    if (m_Food->WitherId() < 1)
    {
        SetIdle();
        return m_Food->TriggerDestory();
    }
    m_Status = ZQ_DeviceTool_Status::CookingDurationDone;
    m_CookingDurationDoneTime = 0;
    m_Progressbar.Hide();
    m_Food->ChangeFood(m_Food->WitherId());
}

// The withered food stays on the idle slot, until the player or a script removes it.
void ZQ_DeviceTool::OnUpdateWithered(float seconds)
{
    constexpr float WitherSeconds = 0.67f;
    m_CookingDurationDoneTime += seconds;
    if (m_CookingDurationDoneTime > WitherSeconds) SetIdle();
}

// ---- the food

void ZQ_Food::SetCookingTime(int milliseconds)
{
    m_Recipe = nullptr;
    m_Visual_CookMileseconds = milliseconds;
    // The count restarts, also for a food that was already cooking when a script changed it.
    m_CookingTime = 0;
}

bool ZQ_Food::CheckDuration()
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    const CF9::Helper* table = run ? run->Config().VisualConfig() : nullptr;
    m_DurationMaxMicroseconds = table ? table->GetVisualFoodDurationMaxById(m_id, *run) : 0;
    // The maximum is looked up anew on each call. At 0 the food has no shelf time, and
    // ShelfTimeLeft gives 0 too.
    if (m_DurationMaxMicroseconds < 1) return false;
    m_DurationWitherId = table->GetVisualFoodDurationWitherIdById(m_id, *run);
    RefillShelfTime();
    return true;
}

float ZQ_Food::ShelfTimeLeft() const
{
    if (m_DurationMaxMicroseconds < 1) return 0;
    // This is a percentage, with the maximum counted in milliseconds: 2 s left of 8000 give 2 *
    // 1000 * 100 / 8000 = 25.
    return std::max(0.0f, m_DurationSeconds) * 1000 * 100 / static_cast<float>(m_DurationMaxMicroseconds);
}

int ZQ_Food::GetUserData(int key) const
{
    const auto found = m_UserData.find(key);
    return found == m_UserData.end() ? 0 : found->second;
}

void ZQ_Food::UpdateSubfood(int foodId, int subFoodId)
{
    const int oldId = m_id;
    m_Recipe = nullptr;
    SetId(foodId);
    if (!m_FoodObject) return;
    // The old parts must be copied before Init gets the new list. Food 10 with parts 10 and 4 that
    // becomes 12 through side dish 5 gets 12, 10, 5, 10, 4; repeated ids are kept.
    std::vector<int> parts{foodId, oldId, subFoodId};
    std::ranges::copy(m_FoodObject->PartIds(), std::back_inserter(parts));
    m_FoodObject->Id = foodId;
    m_FoodObject->Init(parts);
}

void ZQ_Food::Visual_MinusCount(int count)
{
    // Only a flag is set here, so the food is still on its slot when this returns.
    if (!TakeFromStack(count)) m_IsDestoryFlag = true;
}

void ZQ_Food::Visual_ChangeFood(int id, int foodCount)
{
    m_Recipe = nullptr;
    SetId(id);
    // The exchange clears the mark left by FinishScriptedCooking, so one cooking triggers the
    // effect for one change only. An effect that is already pending stays.
    m_TriggerPlayParticalEffect |= std::exchange(Visual_ItemEffect, false);
    OnUpdateMonoFood({.count = foodCount, .refresh = true});
    Visual_PlaySound();
}

void ZQ_Food::Visual_PlaySound() const
{
    if (const ZQ_FightDataManager* run = TheLevel().FightData(); run && m_Cfg) run->PlayFoodSound(m_id);
}
