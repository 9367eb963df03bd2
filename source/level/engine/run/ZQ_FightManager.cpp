/*
 * Drives a running level from frame to frame and turns taps, pauses and endings into changes of
 * its state. OnUpdate picks the work by _FightState: Start advances the data manager, Pause lets
 * it stand still, and the states after the end let the customers leave while the result is
 * decided. The holds in m_holds stop play independently of that state, so a level resumes only
 * when both allow it. Endings pass through IsOver, which lets the first one stand.
 */
#include "level/engine/run/ZQ_FightManager.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/input/Input.h"
#include "engine/time/Clock.h"
#include "engine/time/FramePace.h"
#include "framework/core/ZQDebug.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/dialogs/ZQUIDialogManager.h"

using Sound = Enum_CD11_Sounds_gt;

Task<bool> ZQ_FightManager::ShowPopup(std::function<Task<bool>()> LevelHooks::Popups::* which) const
{
    const LevelHooks::Popups* own = LevelHooks::popups.Find(NameOf(m_choices.type));
    // A level type without popups of its own, or with this one left empty, uses Main's. Main must
    // therefore be registered and have the popup set.
    const LevelHooks::Popups& popups = own && own->*which ? *own : *LevelHooks::popups.Find("Main");
    return (popups.*which)();
}

void ZQ_FightManager::SetFightState(ZQ_FightState state)
{
    if (state == _FightState) return;
    _FightState = state;
    ZQDebug::Log(Format("战斗状态切换：{0}", NameOf(state)));
}

// ---- the frame

void ZQ_FightManager::OnUpdate(float seconds)
{
    if (IsStopped()) return;
    m_FightDuration += seconds;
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
    constexpr float SecondsWithoutPopup = 3, DialogCheckInterval = 0.5f;
    m_FightStartDuration += seconds;
    // Early requests are dropped, not postponed: one made at 2.5 s opens nothing at 3 s.
    if (m_FightStartDuration < SecondsWithoutPopup) m_TriggerPause = false;
    // The flag is cleared before the call because IsPause reads it too, and would otherwise keep
    // the level standing still.
    if (std::exchange(m_TriggerPause, false)) OnShowPauseDialog();
    if (IsPause()) return StandStill(seconds);

    FramePace::StaySmooth();
    m_DataManager->OnUpdateFighting(seconds);
    m_FightMono->BuffBar()->OnFightUpdateUsingItem(seconds);
    if (_FightState != ZQ_FightState::Start) return; // the run has just ended, and a dialog mustn't undo that
    if (!IsDialogCheckDue(DialogCheckInterval) || !ZQUIDialogManager::IsAnyDialogShow()) return;
    ZQDebug::Log("战斗有弹窗暂停...");
    SetFightState(ZQ_FightState::Pause);
}

void ZQ_FightManager::StandStill(float seconds)
{
    m_DataManager->OnUpdatePause(seconds);
    // The end offer's hold stops normal updates, so its wait for flying earnings has to be
    // advanced from here.
    if (m_holds.Has(LevelHold::EndOffer)) m_DataManager->OnUpdate_Retry(seconds);
}

void ZQ_FightManager::UpdatePause(float seconds)
{
    constexpr float DialogCheckInterval = 0.3f;
    StandStill(seconds);
    // The state is tested again because StandStill may have just ended the run, and going back to
    // Start would revive it.
    if (_FightState != ZQ_FightState::Pause || m_holds.IsAny()) return;
    if (!IsDialogCheckDue(DialogCheckInterval) || ZQUIDialogManager::IsAnyDialogShow()) return;
    ZQDebug::Log("战斗恢复...");
    SetFightState(ZQ_FightState::Start);
}

void ZQ_FightManager::UpdateEnd(float seconds)
{
    constexpr float WinEffectSeconds = 1.2f;
    m_WaitFightEnd += seconds;
    if (_FightState == ZQ_FightState::End) return DecideResult();
    // PlayWinEffect sets the timer back to 0, so this measures the effect alone. WaitQuit and
    // WaitWin have nothing more to do here.
    if (_FightState != ZQ_FightState::WaitEnd || m_WaitFightEnd <= WinEffectSeconds) return;
    SetFightState(ZQ_FightState::WaitWin);
    OnCommitDailyTask(); // what has landed during the effect
}

// During the first half second only landed earnings win; after it, those still flying count too.
// With a target of 10, 9 landed and 1 in flight, the run waits, and wins when the icon lands or
// when the time is up.
void ZQ_FightManager::DecideResult()
{
    constexpr float LongestFlight = 0.5f;
    constexpr int BeforeThePopup = 150;
    const bool isFlightOver = m_WaitFightEnd > LongestFlight;
    // After a long frame, the last icons are still on their way then. They count.
    if (isFlightOver ? m_DataManager->IsReached() : m_DataManager->IsWin()) return PlayWinEffect();
    if (!isFlightOver) return;
    SetFightState(ZQ_FightState::WaitQuit);
    m_losePopup = OnFailed(BeforeThePopup);
}

bool ZQ_FightManager::IsDialogCheckDue(float interval)
{
    m_DialogCheckTick += Clock::UnscaledDelta();
    if (m_DialogCheckTick <= interval) return false;
    // Starts again from 0 instead of subtracting the interval, so a long frame causes one check
    // and not several in a row.
    m_DialogCheckTick = 0;
    return true;
}

// ---- pausing

// A level never runs while the player looks at another window.
bool ZQ_FightManager::IsPause() const
{
    // A mere request counts as a pause, so taps are refused even before the popup opens.
    return _FightState == ZQ_FightState::Pause || m_holds.IsAny() || m_TriggerPause || !Input::HasFocus();
}

bool ZQ_FightManager::EnableTouch() const
{
    return TouchEnable && _FightState == ZQ_FightState::Start && !IsPause() && m_DataManager->IsTimeLeft();
}

void ZQ_FightManager::OnPause()
{
    if (_FightState != ZQ_FightState::Pause) RequestPause();
}

void ZQ_FightManager::RequestPause()
{
    // A request made during Pause stays set until UpdateStart takes it or OnTriggerContinue clears
    // it.
    if (!m_holds.IsAny() && !LevelHooks::isLessonShown()) m_TriggerPause = true;
}

void ZQ_FightManager::OnTriggerPause()
{
    constexpr float TimeForADialogToOpen = 1;
    if (!m_DataManager || IsOver()) return;
    SetFightState(ZQ_FightState::Pause);
    // Starting at -1, the 0.3 s check of UpdatePause first comes due after about 1.3 s. Without
    // the delay, play could resume before the dialog shows.
    m_DialogCheckTick = -TimeForADialogToOpen;
}

Task<> ZQ_FightManager::OnShowPauseDialog()
{
    if (_FightState == ZQ_FightState::Pause) ZQDebug::Log("结束");
    if (_FightState != ZQ_FightState::Start || m_holds.IsAny()) co_return;
    // Pausing comes first, so that the level already stands still while the popup opens.
    OnTriggerPause();
    co_await ShowPopup(&LevelHooks::Popups::pause);
}

void ZQ_FightManager::OnTriggerContinue(const std::vector<Item>& useItemList)
{
    if (!m_DataManager || IsOver()) return;
    ZQDebug::Log("玩家触发继续战斗");
    m_LoseConditionType = {};
    m_TriggerPause = false;
    // Other holds stay, so a lesson or an ad still keeps the level still after this.
    m_holds.Release(LevelHold::BrokenCondition);
    m_DataManager->OnCustomerOnResume();
    SetFightState(ZQ_FightState::Start);

    // Has to be read before the boosters are added: OnDoubleCoin may run only when this call
    // brought the doubling, not when it was already active.
    const bool wasDoubled = m_DataManager->IsUsingItem(Item::DoubleProfit);
    const std::vector<Item> added = m_DataManager->Boosters().AddUsingItem(useItemList);
    const bool isCoinGoal = m_DataManager->LevelCfg().t == Enum_CF2_1_t::EarnCoins;
    if (isCoinGoal && !wasDoubled && m_DataManager->IsUsingItem(Item::DoubleProfit)) m_DataManager->OnDoubleCoin();
    m_FightMono->BuffBar()->OnFightUsingItem(added);
    m_FightMono->TargetBar()->OnUpdateIcon();
}

void ZQ_FightManager::OnGuideTriggerPause() { m_holds.Add(LevelHold::Lesson); }

void ZQ_FightManager::OnGuideTriggerContinue()
{
    m_holds.Release(LevelHold::Lesson);
    // Also removes a negative delay that OnTriggerPause may have left.
    m_DialogCheckTick = 0;
    if (m_DataManager) m_DataManager->OnCustomerOnResume();
}

// ---- the end

void ZQ_FightManager::OnTriggerFightOver(Verdict verdict)
{
    constexpr float LongOver = 99;
    if (!m_DataManager || IsOver()) return;
    // 99 is far beyond the longest flight, so DecideResult settles an immediate verdict on its
    // first call.
    m_WaitFightEnd = verdict == Verdict::Immediate ? LongOver : 0;
    SetFightState(ZQ_FightState::End);
}

void ZQ_FightManager::OnTriggerFightOverRetry() { m_holds.Add(LevelHold::EndOffer); }
void ZQ_FightManager::OnClearTriggerFightOverRetry() { m_holds.Release(LevelHold::EndOffer); }

void ZQ_FightManager::OnTriggerLose()
{
    constexpr int BeforeThePopup = 50;
    if (!m_DataManager || IsOver()) return;
    // Skips End and with it DecideResult, so earnings still in flight can't turn this loss into a
    // win.
    SetFightState(ZQ_FightState::WaitQuit);
    m_losePopup = OnFailed(BeforeThePopup);
}

void ZQ_FightManager::OnGMTriggerWin()
{
    if (m_FightMono && !IsOver()) PlayWinEffect();
}

void ZQ_FightManager::PlayWinEffect()
{
    m_WaitFightEnd = 0;
    SetFightState(ZQ_FightState::WaitEnd);
    ZQKitchenSoundsManager::Play(Sound::LevelWon1);
    m_FightMono->ShowWin();
    OnWin(); // now, so that a death during the effect keeps the win
}

Task<bool> ZQ_FightManager::WinEffectEnded()
{
    while (_FightState == ZQ_FightState::WaitEnd && !IsStopped()) co_await NextFrame();
    co_return !IsStopped();
}

void ZQ_FightManager::IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType taskType, int num)
{
    m_DailyTaskProgress[taskType] += num;
}

// ---- taps

bool ZQ_FightManager::OnTriggerFoodServe(ZQ_Food& food)
{
    // Runs for every tap, even when the food can't be served, and before CanServe is asked.
    food.OnTouchAction();
    return food.CanServe() && ServeFood(food);
}

bool ZQ_FightManager::OnTriggerFoodCooking(const ZQ_DeviceTool* tapped, ZQ_Food& food)
{
    if (OnTriggerFoodServe(food)) return true;
    // The food is tested again because the touch action above may have used it up.
    if (food.IsGone() || !m_DataManager || !m_DataManager->Recipes().OnGenerateFood(tapped, food)) return false;
    ZQKitchenSoundsManager::Play(Sound::TapCookFood);
    return true;
}

bool ZQ_FightManager::ServeFood(ZQ_Food& food)
{
    if (!m_DataManager) return false;
    // The food's own id goes first: a customer who wants it is served before a less patient one
    // who wants only the ServeFoodId.
    for (const int id : {food.Id(), food.ServeFoodId()})
        if (const auto customers = m_DataManager->GetCustomerListForServeFood(id); !customers.empty())
        {
            customers.front()->ServeFood(food);
            ZQKitchenSoundsManager::Play(Sound::TapServe);
            return true;
        }
    return false;
}

bool ZQ_FightManager::OnTriggerFoodDiscard(ZQ_Food* food)
{
    // TriggerDiscard comes last because it acts. It has to leave the food and its slot readable,
    // since the effect and the lose condition use them below.
    if (!food || !food->CanDiscard() || !food->TriggerDiscard()) return false;
    if (const ZQ_DeviceTool* slot = food->Slot(); slot && slot->ToolObject())
        m_FightMono->PlayEffectOnce("FoodTrashEffect", slot->ToolObject()->GetNode(), 0.6f);
    ZQKitchenSoundsManager::Play(Sound::FoodDiscard);
    OnTriggerCondition_Trash(*food);
    return true;
}

// ---- combos

void ZQ_FightManager::OnTriggerCombo(CustomerOrder& order)
{
    using DailyTask = Enum_DailyTaskConfig_TaskType;
    LevelTargetBar* bar = m_FightMono ? m_FightMono->TargetBar() : nullptr;
    // Without a top bar or a run the combo is 0, so the return below also guards the uses of
    // m_DataManager.
    const int combo = bar && m_DataManager ? bar->AddCombo() : 0;
    if (combo < 3) return;

    const bool isHighest = combo == 5;
    m_DataManager->OnTriggerComboCoin(ComboCoin(combo));
    order.ShowCombo(combo);
    ZQKitchenSoundsManager::Play(combo == 3 ? Sound::Combo3 : combo == 4 ? Sound::Combo4 : Sound::Combo5);
    ZQBaseSDKManager::Instance().triggerVibrator(isHighest ? VibratorLevel::Heavy : VibratorLevel::Medium);
    IncreaseNumberOfTaskCompletions(DailyTask::CombosDone);
    // A combo of 5 counts for both tasks, one of 3 or 4 only for CombosDone.
    if (isHighest) IncreaseNumberOfTaskCompletions(DailyTask::FiveCombos);
}

int ZQ_FightManager::ComboCoin(int combo) const
{
    // With the data manager's defaults, combos of 3, 4 and 5 pay 10, 15 and 15 coins.
    return combo == 3 ? m_DataManager->Combo3Coin : combo == 4 ? m_DataManager->Combo4Coin : m_DataManager->Combo5Coin;
}
