// What follows a broken lose condition: the level is held for an offer, and then goes on or is lost.

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/analytics/LevelEvents.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

using Condition = Enum_CF2_1_lc;

// After a customer has left or a food has burnt, another one doesn't count for so many of the game's seconds.
constexpr double ConditionGraceSeconds = 1;

// ---- breaking a condition

bool ZQ_FightManager::AreConditionsWatched() const
{
    // m_DataManager is tested first because the last test dereferences it. While the
    // BrokenCondition hold is set, further breaks are ignored, so a second offer can't open on top
    // of the first.
    return m_DataManager && !IsOver() && !m_holds.Has(LevelHold::BrokenCondition) && !m_DataManager->IngnoreCondition();
}

void ZQ_FightManager::OnTriggerCondition_Angry(ZQ_Customer& customer)
{
    if (!AreConditionsWatched() || Clock::GameNow() < m_Timer_OnTriggerCondition_Angry) return;
    // Set even when the level turns out not to forbid angry customers. After a departure at game
    // time 20, one at 20.4 is ignored and one at 21 counts again.
    m_Timer_OnTriggerCondition_Angry = Clock::GameNow() + ConditionGraceSeconds;
    OnTriggerCondition({.type = Condition::Angry,
                        .customer = &customer,
                        .useItem = {this, &ZQ_FightManager::OnUseItemTryagain_Angry},
                        .giveUp = {this, &ZQ_FightManager::OnGiveupUseItem_Angry}});
}

void ZQ_FightManager::OnTriggerCondition_Burnt(ZQ_Food& food)
{
    if (!AreConditionsWatched() || Clock::GameNow() < m_Timer_OnTriggerCondition_Burnt) return;
    m_Timer_OnTriggerCondition_Burnt = Clock::GameNow() + ConditionGraceSeconds;
    // Asked before OnTriggerCondition, which returns early in levels that don't forbid burnt food;
    // the lesson would never be reached there. The grace time has already begun, so a food burning
    // right after the explained one is ignored too.
    if (LevelHooks::explainBurntFood(food)) return;
    OnTriggerCondition({.type = Condition::Burnt,
                        .food = &food,
                        .useItem = {this, &ZQ_FightManager::OnUseItemTryagain_Burnt},
                        .giveUp = {this, &ZQ_FightManager::OnGiveupUseItem_Burnt}});
}

void ZQ_FightManager::OnTriggerCondition_Trash(ZQ_Food& food)
{
    // Thrown-away food has no grace time: two foods in the same second are both looked at, unless
    // the first has already opened an offer.
    if (!AreConditionsWatched()) return;
    OnTriggerCondition({.type = Condition::Trash,
                        .food = &food,
                        .useItem = {this, &ZQ_FightManager::OnUseItemTryagain_Trash},
                        .giveUp = {this, &ZQ_FightManager::OnGiveupUseItem_Trash}});
}

void ZQ_FightManager::OnTriggerCondition(const BrokenCondition& broken)
{
    if (!Forbids(m_DataManager->LevelCfg().lc_Real, broken.type)) return;
    // The hold has to be set before the offer starts, since both answers, going on and giving up,
    // return early without it.
    m_holds.Add(LevelHold::BrokenCondition);
    OnTriggerPause();
    m_conditionOffer = OfferToGoOn(broken);
}

// ---- the offer

// One coroutine, so that leaving the level ends it wherever it waits. No exception leaves it: the level would stay paused
// for good.
Task<> ZQ_FightManager::OfferToGoOn(BrokenCondition broken)
{
    try
    {
        const Completion<bool> explained;
        const bool isLesson = LevelHooks::explainCondition(broken, [explained] { explained.Set(true); });
        if (broken.food) broken.food->GuideDestory = isLesson; // it stays, to be pointed at
        // Waits only if a lesson has taken over. Otherwise nothing would complete `explained`, and
        // the level would stay held.
        if (isLesson) co_await explained;
        // An angry customer comes without a food, hence the test.
        if (broken.food) broken.food->GuideDestory = false;
        // Offers are tried in turn, and the first one shown ends the coroutine; from then on the
        // answer comes through the callbacks. If none is shown, or one throws, control reaches
        // giveUp below and the level is lost instead of staying held.
        for (const auto& show : LevelHooks::conditionOffers.Members())
            if (co_await show(broken)) co_return;
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError(error);
    }
    broken.giveUp();
}

void ZQ_FightManager::OnUseItemTryagain(std::string_view cause, bool watchAd, int diamond)
{
    // An answer that comes after the level has ended, or when no offer holds it, neither resets
    // the data nor reports a second chance.
    if (!m_DataManager || IsOver() || !m_holds.Has(LevelHold::BrokenCondition)) return;
    ZQDebug::LogWarning(Format("OnUseItemTryagain_{0},Diamond:{1},WatchAd:{2}", cause, diamond, watchAd));
    // Comes before the two calls that continue the level, so that play resumes on data that are
    // already reset.
    m_DataManager->ResetForRetry();
    OnShowItemUseAni(Item::SecondChance);
    OnTriggerContinue();
    OnGuideTriggerContinue();
    LevelEvents::ReportSecondChance(watchAd, diamond);
}

void ZQ_FightManager::OnGiveupUseItem(Condition broken)
{
    if (IsOver() || !m_holds.Has(LevelHold::BrokenCondition)) return;
    // Stored before OnTriggerLose, so that the cause is known while the loss is handled.
    m_LoseConditionType = broken;
    OnTriggerLose();
}

void ZQ_FightManager::OnShowItemUseAni(Item item) const
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::ExtraTimeCustomersReplayUsed);
    // Without a view just the sound is played.
    if (m_FightMono) m_FightMono->OnShowItemTip(item);
}

void ZQ_FightManager::SetConditionCount(int count)
{
    _ConditionCount = count;
    ZQDebug::Log(Format("ConditionCount:{0}", count));
}
