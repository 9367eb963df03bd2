#include "level/engine/run/ZQ_FightManager.h"

#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "platform/ZQBaseSDKManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/dialogs/ZQUIDialogManager.h"

using Sound = Enum_CD11_Sounds_gt;

const LevelHooks::Popups& ZQ_FightManager::Popups() const
{
    const LevelHooks::Popups* own = LevelHooks::popups.Find(NameOf(m_choices.type));
    return own ? *own : *LevelHooks::popups.Find("Main");
}

void ZQ_FightManager::SetFightState(ZQ_FightState state)
{
    if (state == _FightState) return;
    _FightState = state;
    ZQDebug::Log(Format("战斗状态切换：{0}", NameOf(state)));
}

// ---- time

void ZQ_FightManager::OnUpdate(float seconds)
{
    switch (_FightState)
    {
    case ZQ_FightState::Init:
    case ZQ_FightState::ErrorLoadData: return;
    case ZQ_FightState::Start: return UpdateStart(seconds);
    case ZQ_FightState::Pause: return UpdatePause(seconds);
    default: m_DataManager->OnUpdateFighEnd(seconds); UpdateEnd(seconds);
    }
}

void ZQ_FightManager::UpdateStart(float seconds)
{
    constexpr int FramesToSettleIn = 150;
    constexpr float UntilPaused = 0.5f;
    if (m_framesPlayed++ < FramesToSettleIn || WatchingAd) m_TriggerRetry = m_TriggerPause = false;
    if (m_GuidePause) return m_DataManager->OnUpdatePause(seconds);
    if (m_TriggerRetry)
    {
        m_TriggerPause = false; // he is being asked already
        m_DataManager->OnUpdatePause(seconds);
        return m_DataManager->OnUpdate_Retry(seconds);
    }
    if (std::exchange(m_TriggerPause, false))
    {
        OnShowPauseDialog();
        return;
    }
    m_DataManager->OnUpdateFighting(seconds);
    if (IsTimeToLook(UntilPaused) && ZQUIDialogManager::IsAnyDialogShow()) SetFightState(ZQ_FightState::Pause);
}

void ZQ_FightManager::UpdatePause(float seconds)
{
    constexpr float UntilResumed = 0.3f;
    m_DataManager->OnUpdatePause(seconds);
    if (m_TriggerRetry) m_DataManager->OnUpdate_Retry(seconds);
    if (IsTimeToLook(UntilResumed) && !m_GuidePause && !ZQUIDialogManager::IsAnyDialogShow())
        SetFightState(ZQ_FightState::Start);
}

void ZQ_FightManager::UpdateEnd(float seconds)
{
    constexpr float UntilAllHasLanded = 0.5f, Celebration = 1.2f;
    m_WaitFightEnd += seconds;
    if (_FightState == ZQ_FightState::End && m_DataManager->IsWin())
    {
        m_WaitFightEnd = 0;
        SetFightState(ZQ_FightState::WaitEnd);
        ZQKitchenSoundsManager::Play(Sound::LevelWon1);
        m_FightMono->ShowWin();
    }
    else if (_FightState == ZQ_FightState::End && m_WaitFightEnd > UntilAllHasLanded)
    {
        SetFightState(ZQ_FightState::WaitQuit);
        OnFailed(150);
    }
    else if (_FightState == ZQ_FightState::WaitEnd && m_WaitFightEnd > Celebration)
    {
        SetFightState(ZQ_FightState::WaitWin);
        OnWin();
    }
}

bool ZQ_FightManager::IsTimeToLook(float seconds)
{
    m_DialogCheckTick += Clock::UnscaledDelta();
    if (m_DialogCheckTick <= seconds) return false;
    m_DialogCheckTick = 0;
    return true;
}

// ---- standing still

bool ZQ_FightManager::IsPause() const
{
    return _FightState == ZQ_FightState::Pause || m_GuidePause || m_TriggerRetry || m_TriggerPause;
}

bool ZQ_FightManager::EnableTouch() const
{
    return _FightState == ZQ_FightState::Start && !IsPause() && m_DataManager->IsTimeLeft();
}

void ZQ_FightManager::OnPause()
{
    const bool isAskedAlready = _FightState == ZQ_FightState::Pause || m_GuidePause || m_TriggerRetry || WatchingAd;
    if (!isAskedAlready) m_TriggerPause = true;
}

void ZQ_FightManager::OnTriggerPause()
{
    constexpr float UntilTheDialogIsThere = 1;
    SetFightState(ZQ_FightState::Pause);
    m_DialogCheckTick = -UntilTheDialogIsThere;
}

Task<> ZQ_FightManager::OnShowPauseDialog()
{
    const bool isPlaying = _FightState == ZQ_FightState::Start && !IsPause(); // else he is being asked something else
    if (!isPlaying) co_return;
    OnTriggerPause();
    co_await Popups().pause();
}

void ZQ_FightManager::OnTriggerContinue()
{
    if (!m_DataManager || IsOver()) return;
    ZQDebug::Log("玩家触发继续战斗");
    m_TriggerPause = false;
    SetFightState(ZQ_FightState::Start);
}

void ZQ_FightManager::OnGuideTriggerPause() { m_GuidePause = true; }

void ZQ_FightManager::OnGuideTriggerContinue()
{
    m_GuidePause = false;
    m_DialogCheckTick = 0;
}

// ---- the end

void ZQ_FightManager::OnTriggerFightOver()
{
    if (IsOver()) return;
    m_WaitFightEnd = 0;
    SetFightState(ZQ_FightState::End);
}

void ZQ_FightManager::OnTriggerFightOverRetry() { m_TriggerRetry = true; }
void ZQ_FightManager::OnClearTriggerFightOverRetry() { m_TriggerRetry = false; }

void ZQ_FightManager::OnTriggerLose()
{
    if (IsOver()) return;
    SetFightState(ZQ_FightState::WaitQuit);
    OnFailed(50);
}

void ZQ_FightManager::OnTriggerCondition(Enum_CF2_1_lc what)
{
    const bool isPlaying = m_DataManager && !IsOver();
    if (!isPlaying || !Forbids(m_DataManager->LevelCfg().lc_Real, what) || m_DataManager->IngnoreCondition()) return;
    m_LoseConditionType = what;
    OnTriggerLose();
}

void ZQ_FightManager::IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType taskType, int num)
{
    m_DailyTaskProgress[taskType] += num;
}

// ---- taps

bool ZQ_FightManager::OnTriggerFoodServe(ZQ_Food& food)
{
    food.OnTouchAction();
    return food.CanServe() && ServeFood(food);
}

bool ZQ_FightManager::OnTriggerFoodCooking(const ZQ_DeviceTool* tapped, ZQ_Food& food)
{
    if (OnTriggerFoodServe(food)) return true;
    if (food.IsGone() || !m_DataManager || !m_DataManager->OnGenerateFood(tapped, food)) return false;
    ZQKitchenSoundsManager::Play(Sound::TapCookFood);
    return true;
}

bool ZQ_FightManager::ServeFood(ZQ_Food& food)
{
    if (!m_DataManager) return false;
    for (const int id : {food.Id(), food.ServeFoodId()})
        if (const auto guests = m_DataManager->GetCustomerListForServeFood(id); !guests.empty())
        {
            guests.front()->ServeFood(food);
            ZQKitchenSoundsManager::Play(Sound::TapServe);
            return true;
        }
    return false;
}

bool ZQ_FightManager::OnTriggerFoodDiscard(ZQ_Food* food)
{
    if (!food || !food->CanDiscard() || !food->TriggerDiscard()) return false;
    if (const ZQ_DeviceTool* slot = food->Slot(); slot && slot->ToolObject())
        m_FightMono->PlayEffectOnce("FoodTrashEffect", slot->ToolObject()->GetNode(), 0.6f);
    ZQKitchenSoundsManager::Play(Sound::FoodDiscard);
    OnTriggerCondition(Enum_CF2_1_lc::Trash);
    return true;
}

void ZQ_FightManager::OnTriggerCombo(CustomerOrder& order)
{
    using Task = Enum_DailyTaskConfig_TaskType;
    LevelTargetBar* bar = m_FightMono ? m_FightMono->TargetBar() : nullptr;
    const int count = bar && m_DataManager ? bar->AddCombo() : 0;
    if (count < 3) return;

    const auto& [combo3, combo4, combo5, food, good] = m_DataManager->GetPrices();
    const int coins = count == 3 ? combo3 : count == 4 ? combo4 : combo5;
    const bool isHighest = count == 5;
    m_DataManager->OnTriggerComboCoin(coins);
    order.ShowCombo(count, coins);
    ZQKitchenSoundsManager::Play(count == 3 ? Sound::Combo3 : count == 4 ? Sound::Combo4 : Sound::Combo5);
    ZQBaseSDKManager::Instance().triggerVibrator(isHighest ? VibratorLevel::Heavy : VibratorLevel::Medium);
    IncreaseNumberOfTaskCompletions(Task::CombosDone);
    if (isHighest) IncreaseNumberOfTaskCompletions(Task::FiveCombos);
}
