// The two modes of a level, a number of customers or a time limit: their updates, the end of a run, and the end offer.

#include "config/Enum_CD0_GConfig_data.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/analytics/LevelEvents.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

using Sound = Enum_CD11_Sounds_gt;

// ---- customers

void ZQ_FightDataManager::InitCustomer()
{
    ZQ_Customer::InitPos();
    m_queue.Fill(*this, *m_config);
}

// Seats one preset customer, with the dishes, seat and patience of its row, in the same list as
// the spawned ones.
void ZQ_FightDataManager::OnInitCustomerBeforeStartFight(const CF2_2& row)
{
    m_queue.OnNextCustomerIn(m_CustomerListInFight, {.Foods = row.order}, row.seat)
        .InitToWaitOrder(static_cast<float>(row.patience));
    // A preset customer uses up one of the level's customers, as a spawned one does in
    // OnUpdate_CustomerMode: of 20 with 2 presets, 18 are left to spawn.
    m_progress.GuestsToCome--;
}

void ZQ_FightDataManager::CustomerStandBy() { m_progress.GuestsShown = std::max(0, m_progress.GuestsShown - 1); }

bool ZQ_FightDataManager::IsAnybodyInFight() const
{
    return std::ranges::any_of(m_CustomerListInFight, &ZQ_Customer::IsInFight);
}

void ZQ_FightDataManager::OnUpdateCustomer(float seconds)
{
    // Finished customers are erased after the loop, because erasing inside it would invalidate its
    // iterator.
    for (const auto& customer : m_CustomerListInFight) customer->OnUpdate(seconds);
    std::erase_if(m_CustomerListInFight, std::mem_fn(&ZQ_Customer::NeedDestory));
}

void ZQ_FightDataManager::OnCustomerOnResume()
{
    for (const auto& customer : m_CustomerListInFight) customer->OnResume();
}

void ZQ_FightDataManager::ResetCustomerPatience()
{
    for (const auto& customer : m_CustomerListInFight)
        if (customer->IsWaitingOrder()) customer->AddPatienceMax(0);
}

void ZQ_FightDataManager::AllCustomerLeave()
{
    for (const auto& customer : m_CustomerListInFight)
        if (customer->IsInFight()) customer->OnLeave();
}

// ---- updates

void ZQ_FightDataManager::OnUpdateFighting(float seconds)
{
    constexpr float WatchInterval = 0.2f;
    // While a step is shown, customers and devices go on, but OnUpdateMode doesn't run: the clock,
    // the spawning and the check for the end stand still.
    if (LevelHooks::isStepShown())
    {
        OnUpdateCustomer(seconds);
        m_queue.Rest();
    }
    else
        OnUpdateMode(seconds);
    if (m_config->IsVisualConfigLoaded()) OnUpdateFightingVisual(seconds);
    for (const auto& device : m_DeviceList) device->OnUpdate(seconds);

    // The tick starts again from 0 and drops the remainder, so the interval is a minimum: with
    // frames of 0.06 s the hook runs on the fourth, at 0.24 s.
    if ((m_GuideCheckTick += seconds) <= WatchInterval) return;
    m_GuideCheckTick = 0;
    LevelHooks::watchGuests();
}

void ZQ_FightDataManager::OnUpdateMode(float seconds)
{
    // Counted before the mode's update, which may call CheckEnd, where this is the time played
    // since the last end or continue.
    m_DelayRetryTick += seconds;
    m_queue.CoolDown(seconds);
    if (IsTimeMode())
        OnUpdate_TimeMode(seconds);
    else
        OnUpdate_CustomerMode(seconds);
}

void ZQ_FightDataManager::OnUpdatePause(float seconds)
{
    for (const auto& device : m_DeviceList) device->OnUpdatePause(seconds);
}

void ZQ_FightDataManager::OnUpdate_CustomerMode(float seconds)
{
    OnUpdateCustomer(seconds);
    // The number is tested first, so the queue isn't asked to spawn once nobody is left to come,
    // and it falls only when the queue reports a new customer.
    if (m_progress.GuestsToCome > 0 && m_queue.OnUpdateSpawn(m_CustomerListInFight, seconds)) m_progress.GuestsToCome--;
    // The last customers are served or leave before the end is checked. The condition stays true
    // afterwards, so CheckEnd is asked again on the next frames.
    if (m_progress.GuestsToCome < 1 && !IsAnybodyInFight()) CheckEnd();
}

void ZQ_FightDataManager::OnUpdate_TimeMode(float seconds)
{
    constexpr int CountdownFrom = 10;
    constexpr float GraceSeconds = 0.75f; // for a last dish that is still flying
    m_progress.SecondsLeft -= seconds;
    const int now = static_cast<int>(m_progress.SecondsLeft);
    // The cast drops the fraction, and exchange stores the new second while returning the old one,
    // so the sound plays once per whole second: 9.9 and 9.1 both give 9, and 8.9 plays it again.
    // Above 10 the stored second isn't touched.
    if (now <= CountdownFrom && std::exchange(m_SoundCount, now) != now)
        ZQKitchenSoundsManager::Play(Sound::TimeRunningOut);

    OnUpdateCustomer(seconds);
    if (m_progress.SecondsLeft > 0)
    {
        m_queue.OnUpdateSpawn(m_CustomerListInFight, seconds);
        // Reset while there is time, so that a run continued with extra seconds gets its full
        // grace again.
        m_CurrentModeWaitingSeconds = 0;
        return;
    }
    m_CurrentModeWaitingSeconds += seconds;
    // A reached goal ends the run at once. Otherwise it waits for the grace to pass, or for the
    // last customer to be out of the fight.
    if (IsReached() || m_CurrentModeWaitingSeconds > GraceSeconds || !IsAnybodyInFight()) CheckEnd();
}

bool ZQ_FightDataManager::IsTimeLeft() const
{
    constexpr float TooLittle = 0.3f;
    return !IsTimeMode() || m_progress.SecondsLeft > TooLittle;
}

// ---- the end

// The end goes on with ZQ_FightManager's DecideResult, OnWin or OnFailed, and popups/win/ or popups/lose/; after a missed goal
// first with ShowEndPopup, and popups/continue/.
void ZQ_FightDataManager::CheckEnd()
{
    constexpr float ShortestPlay = 3;
    // An end that comes too early is put off, not lost, since the modes ask again. Setting the
    // tick back to 0 below also keeps the next frames from triggering the same end twice.
    if (m_DelayRetryTick <= ShortestPlay) return;
    m_DelayRetryTick = m_RetryDelay = 0;
    if (IsReached())
        TheLevel().OnTriggerFightOver();
    else if (!LevelHooks::explainMissedGoal(m_LevelCfg.m))
        TheLevel().OnTriggerFightOverRetry();
}

// Gives a dish in the air half a second to land before the offer, counted from CheckEnd, which
// sets m_RetryDelay to 0. Once ShowEndPopup has set its flag, nothing more is triggered.
void ZQ_FightDataManager::OnUpdate_Retry(float seconds)
{
    constexpr float LongestFlight = 0.5f;
    m_RetryDelay += seconds;
    if (!m_ShowEndPopup && m_RetryDelay > LongestFlight) OnTriggerGameEndRetry();
}

void ZQ_FightDataManager::OnUpdateFighEnd(float seconds)
{
    // Repeated on each update until the customer is erased, so OnFightEndLeave has to bear being
    // called again.
    for (const auto& customer : m_CustomerListInFight) customer->OnFightEndLeave();
    OnUpdateCustomer(seconds);
}

// True when the run is as good as over: less than a second on the clock, or nobody left to come
// and nobody in the fight with more than a second of patience. Customers with 0.8 and 5 seconds
// left give false, and an empty list gives true.
bool ZQ_FightDataManager::IngnoreCondition() const
{
    constexpr float LastSecond = 1;
    if (IsTimeMode()) return m_progress.SecondsLeft < LastSecond;
    return m_progress.GuestsToCome < 1 &&
           std::ranges::none_of(
               m_CustomerListInFight,
               [](const auto& customer) { return customer->IsInFight() && customer->Patience() > LastSecond; });
}

// ---- the end offer

// No exception leaves this: the level would stay paused for good.
static Task<bool> ShowEndOffer(EndOffer offer)
{
    try
    {
        for (const auto& show : LevelHooks::endOffers.Members())
            if (co_await show(offer)) co_return true;
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError(error);
    }
    co_return false;
}

// Unless a dish that was still flying when the run ended has reached the goal. Its earnings land while the guests leave.
Task<> ZQ_FightDataManager::ShowEndPopup(Enum_CF2_1_m mode)
{
    if (IsReached())
    {
        AllCustomerLeave();
        co_return TheLevel().OnTriggerFightOver();
    }
    // Set before the wait below, so that OnUpdate_Retry doesn't trigger the offer again while it
    // is open.
    m_ShowEndPopup = true;
    TheLevel().OnTriggerFightOverRetry(); // a tutorial opens the offer by itself
    const EndOffer offer{.mode = mode,
                         .useItem = {this, &ZQ_FightDataManager::OnUseItemTryagain},
                         .giveUp = {this, &ZQ_FightDataManager::OnGiveupUseItem}};
    // With true, the offer itself calls useItem or giveUp later. With false, nobody showed one or
    // it threw, and the run is given up here so that it doesn't hang.
    if (!co_await ShowEndOffer(offer)) OnGiveupUseItem();
}

void ZQ_FightDataManager::OnGiveupUseItem()
{
    AllCustomerLeave();
    TheLevel().OnTriggerLose();
}

// Continues the run with the smaller extension for an ad and the larger one otherwise. The amounts
// replace what was left instead of adding to it: a clock at -0.8 goes to 10.99, not 10.19.
void ZQ_FightDataManager::OnUseItemTryagain(bool wad, int diamond)
{
    struct Extension
    {
        float seconds; // just below the next whole one, so that the clock shows this one for a full second
        int customers;
        Item timeItem, customersItem;
    };
    constexpr Extension ForAnAd{10.99f, 1, Item::FifteenSeconds, Item::OneCustomer},
        Bought{30.99f, 3, Item::ThirtySeconds, Item::ThreeCustomers};
    const Extension& extension = wad ? ForAnAd : Bought;
    // Cleared so that a second missed goal can bring up the offer again. The tick below gives the
    // player more than three seconds before CheckEnd can act.
    m_ShowEndPopup = false;
    m_DelayRetryTick = 0;
    if (IsTimeMode())
        m_progress.SecondsLeft = extension.seconds;
    else
        m_progress.GuestsToCome = m_progress.GuestsShown = extension.customers;

    LevelEvents::ReportContinue({.mode = m_LevelCfg.m, .watchedAd = wad, .diamonds = diamond});
    TheLevel().OnShowItemUseAni(IsTimeMode() ? extension.timeItem : extension.customersItem);
    ResetForRetry();
    TheLevel().OnClearTriggerFightOverRetry();
    TheLevel().OnTriggerContinue();
}

void ZQ_FightDataManager::ResetForRetry()
{
    m_progress.RetryCount++;
    for (const auto& device : m_DeviceList) device->RestAllFoodStatus();
    ResetCustomerPatience();
}
