// How a level goes on and ends: guests come, time runs out, and a player who is short of the goal may go on for a price.

#include "level/engine/run/ZQ_FightManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

using Sound = Enum_CD11_Sounds_gt;

// ---- guests

void ZQ_FightDataManager::InitCustomer() { m_queue.Fill(*this, *m_config); }

void ZQ_FightDataManager::OnInitCustomerBeforeStartFight(const CF2_2& row)
{
    m_queue.Welcome(m_CustomerListInFight, {.Foods = {row.p3, row.p4, row.p5}}, row.p1)
        .InitToWaitOrder(static_cast<float>(row.p2));
    m_progress.GuestsToCome--;
}

void ZQ_FightDataManager::CustomerStandBy() { m_progress.GuestsShown = std::max(0, m_progress.GuestsShown - 1); }

bool ZQ_FightDataManager::IsAnybodyInFight() const
{
    return std::ranges::any_of(m_CustomerListInFight, [](const auto& guest) { return guest->IsInFight(); });
}

void ZQ_FightDataManager::OnUpdateCustomer(float seconds)
{
    for (const auto& guest : m_CustomerListInFight) guest->OnUpdate(seconds);
    std::erase_if(m_CustomerListInFight, [](const auto& guest) { return guest->NeedDestory(); });
}

void ZQ_FightDataManager::ResetCustomerPatience()
{
    for (const auto& guest : m_CustomerListInFight)
        if (guest->IsWaitingOrder() && guest->Patience() < guest->PatienceMax()) guest->AddPatienceMax(0);
}

void ZQ_FightDataManager::AllCustomerLeave()
{
    for (const auto& guest : m_CustomerListInFight)
        if (guest->IsInFight()) guest->OnLeave();
}

// ---- time

void ZQ_FightDataManager::OnUpdateMode(float seconds)
{
    m_DelayRetryTick += seconds;
    m_queue.CoolDown(seconds);
    if (IsLevelWithTime()) OnUpdateTime(seconds);
    OnUpdateCustomer(seconds);
    const bool mayCome = IsLevelWithTime() ? m_progress.SecondsLeft > 0 : m_progress.GuestsToCome > 0;
    if (mayCome && m_queue.LetIn(m_CustomerListInFight, seconds)) m_progress.GuestsToCome--;
    if (HasEnded(seconds)) CheckEnd();
}

void ZQ_FightDataManager::OnUpdateTime(float seconds)
{
    constexpr int LastSeconds = 10;
    const int before = static_cast<int>(m_progress.SecondsLeft);
    m_progress.SecondsLeft -= seconds;
    const int now = static_cast<int>(m_progress.SecondsLeft);
    if (now != before && now <= LastSeconds) ZQKitchenSoundsManager::Play(Sound::TimeRunningOut);
}

bool ZQ_FightDataManager::IsTimeLeft() const
{
    constexpr float TooLittle = 0.3f;
    return !IsLevelWithTime() || m_progress.SecondsLeft > TooLittle;
}

// ---- the end

bool ZQ_FightDataManager::HasEnded(float seconds)
{
    if (!IsLevelWithTime()) return m_progress.GuestsToCome < 1 && !IsAnybodyInFight();
    if (m_progress.SecondsLeft > 0) return m_CurrentModeWaitingSeconds = 0, false;
    constexpr float UntilTheLastDishIsThere = 0.75f;
    m_CurrentModeWaitingSeconds += seconds;
    return IsReached() || m_CurrentModeWaitingSeconds > UntilTheLastDishIsThere || !IsAnybodyInFight();
}

void ZQ_FightDataManager::CheckEnd()
{
    constexpr float ShortestPlay = 3;
    if (m_DelayRetryTick <= ShortestPlay) return;
    m_DelayRetryTick = m_RetryDelay = 0;
    if (IsReached())
        TheLevel().OnTriggerFightOver();
    else
        TheLevel().OnTriggerFightOverRetry();
}

void ZQ_FightDataManager::OnUpdate_Retry(float seconds)
{
    constexpr float UntilAllHasLanded = 0.5f;
    m_RetryDelay += seconds;
    if (m_ShowEndPopup || m_RetryDelay <= UntilAllHasLanded) return;
    if (!IsWin()) return ShowEndPopup();
    AllCustomerLeave();
    TheLevel().OnTriggerFightOver();
}

void ZQ_FightDataManager::OnUpdateFighEnd(float seconds)
{
    for (const auto& guest : m_CustomerListInFight) guest->OnFightEndLeave();
    OnUpdateCustomer(seconds);
}

bool ZQ_FightDataManager::IngnoreCondition() const
{
    constexpr float TooLate = 1;
    if (IsLevelWithTime()) return m_progress.SecondsLeft < TooLate;
    return m_progress.GuestsToCome < 1 && std::ranges::none_of(m_CustomerListInFight, [](const auto& guest) {
               return guest->IsInFight() && guest->Patience() > TooLate;
           });
}

// ---- going on

// There is nothing yet that he could pay with, so he gives up.
void ZQ_FightDataManager::ShowEndPopup()
{
    m_ShowEndPopup = true;
    OnGiveupUseItem();
}

void ZQ_FightDataManager::OnGiveupUseItem()
{
    AllCustomerLeave();
    TheLevel().OnTriggerLose();
}

void ZQ_FightDataManager::OnUseItemTryagain(bool wad, int)
{
    ZQKitchenSoundsManager::Play(Sound::ExtraTimeCustomersReplayUsed);
    m_ShowEndPopup = false;
    m_DelayRetryTick = 0;
    m_progress.RetryCount++;
    if (IsLevelWithTime())
        m_progress.SecondsLeft = wad ? 10.99f : 30.99f;
    else
        m_progress.GuestsToCome = m_progress.GuestsShown = wad ? 1 : 3;
    for (const auto& device : m_DeviceList) device->RestAllFoodStatus();
    ResetCustomerPatience();
    TheLevel().OnClearTriggerFightOverRetry();
    TheLevel().OnTriggerContinue();
}
