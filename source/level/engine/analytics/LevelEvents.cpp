/*
 * Builds a record for each resource event, marks where the resource came from or went, and sends
 * it as gained or used, next to plain counters for single items. The helpers each know one kind of
 * event; the public functions pick labels and order. Continuing and the second chance share one
 * path, which turns the price and the ad into up to three events. Nothing is kept between calls:
 * the level is read when the report is made, except for the ad coins, which bring their own
 * record.
 */
#include "level/engine/analytics/LevelEvents.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/analytics/StatisticsManager.h"
#include "platform/analytics/StatisticsTrigger.h"
#include "player/LevelPlace.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/UserItems.h"
#include "shop/ads/AdReports.h"

using Item = Enum_CD0_GConfig_data;
using Event = StatisticsManager::Event;

namespace
{
QTRParam InLevel()
{
    QTRParam record;
    record.ParseParamFight();
    return record;
}

// The type follows from what was paid: coins alone are coin, diamonds alone gem, both gem_coin.
// With neither, no event is sent. Coins go with the world they belong to, diamonds don't.
void QTR_SendEvent_GetLv(int coins, int diamonds)
{
    if (coins < 1 && diamonds < 1) return;
    QTRParam record = InLevel().SetResSourcePosition("get_lv");
    record.AddParam("res_type", diamonds < 1 ? "coin" : coins < 1 ? "gem" : "gem_coin");
    if (diamonds > 0) record.AddParam("gem", diamonds);
    if (coins > 0) record.AddParam("coin_world", TheLevel().CurrentLevel().worldId).AddParam("coin", coins);
    QTRPro_SGameEvent::SendEvent_ResourceGet(record);
}

// Works on the record and the world that the caller hands over instead of InLevel(), so the coins
// are booked to the level that was won, whatever is running by now.
void QTR_SendEvent_GetAdCoin(QTRParam record, int worldId, int coins)
{
    if (coins < 1) return;
    record.KeepLevel().SetResSourcePosition("get_vad");
    record.AddParam("res_type", "coin").AddParam("coin_world", worldId).AddParam("coin", coins);
    QTRPro_SGameEvent::SendEvent_ResourceGet(
        record.AddParam("event_page", AdReports::EventPageOf(AdPosition::ResultDouble)));
}

// How the back end names an item that lets the run go on, and the ways to pay for it.
struct ContinueLabels
{
    const char* key;
    AdPosition ad;
    const char *gemSource, *useSource;
};

// The key serves twice, as a parameter with the amount 1 and as the resource type.
void QTR_AddParam(QTRParam& record, const ContinueLabels& labels)
{
    record.AddParam(labels.key, 1).AddParam("res_type", labels.key);
}

void QTR_SendEvent_GetItem(const ContinueLabels& labels, bool watchedAd)
{
    QTRParam record = InLevel().SetResSourcePosition(watchedAd ? "get_vad" : "get_gem");
    if (watchedAd) record.AddParam("event_page", AdReports::EventPageOf(labels.ad));
    QTR_AddParam(record, labels);
    QTRPro_SGameEvent::SendEvent_ResourceGet(record);
}

void QTR_SendEvent_UseDiamond(const ContinueLabels& labels, int diamonds)
{
    QTRPro_SGameEvent::SendEvent_ResourceUse(
        InLevel().AddParam("res_type", "gem").SetResSourcePosition(labels.gemSource).AddParam("gem", diamonds));
}

void QTR_SendEvent_UseItem(const ContinueLabels& labels)
{
    QTRParam record = InLevel().SetResSourcePosition(labels.useSource);
    QTR_AddParam(record, labels);
    QTRPro_SGameEvent::SendEvent_ResourceUse(record);
}

// An item that is bought or earned on the spot is reported as gained, and then as used.
void QTR_SendEvent_Item(const ContinueLabels& labels, int diamonds, bool watchedAd)
{
    // A negative price marks the tutorial's free prop, which leaves no trace among the resources,
    // not even as used.
    if (diamonds < 0) return;
    // An owned prop (0, no ad) sends just its use. One for 20 diamonds sends the diamonds as used,
    // the item as gained and the item as used. One from an ad sends the last two, and no diamonds
    // whatever the price says.
    if (!watchedAd && diamonds > 0) QTR_SendEvent_UseDiamond(labels, diamonds);
    if (watchedAd || diamonds > 0) QTR_SendEvent_GetItem(labels, watchedAd);
    QTR_SendEvent_UseItem(labels);
}

// Items that aren't in the table have no counter and send nothing.
void AdjustSendEvent_ItemUse(Item item)
{
    constexpr std::pair<Item, Event> Counted[] = {{Item::UltraCooker, Event::UltraCookerUseCount},
                                                  {Item::DoubleProfit, Event::DoubleProfitUseCount},
                                                  {Item::InstantCook, Event::InstantCookUseCount},
                                                  {Item::AutoServing, Event::AutoServingUseCount},
                                                  {Item::Cake, Event::CakeUseCount},
                                                  {Item::MagicWand, Event::MagicWandUseCount},
                                                  {Item::Candy, Event::CandyUseCount}};
    for (const auto& [counted, event] : Counted)
        if (counted == item) StatisticsManager::Send(event);
}
} // namespace

void LevelEvents::ReportWin(int coins, int diamonds)
{
    // The result goes out before the resources, and also when the win has paid nothing.
    QTRPro_SGameEvent::SendEvent_LevelResult(QTRPro_SGameEvent::LevelResult::Success);
    QTR_SendEvent_GetLv(coins, diamonds);
    StatisticsTrigger::OnWinStatistics();
}

void LevelEvents::ReportLateCoins(int coins) { QTR_SendEvent_GetLv(coins, /*diamonds=*/0); }

void LevelEvents::ReportDoublingOffered()
{
    StatisticsManager::Send(Event::DoubleRewardVideoShown);
    AdReports::ReportButtonShown(AdPosition::ResultDouble);
}

void LevelEvents::ReportAdCoins(QTRParam wonLevel, int worldId, int coins)
{
    // The click counts even if coins is below 1 and no resource event follows.
    StatisticsManager::Send(Event::DoubleRewardVideoClicked);
    QTR_SendEvent_GetAdCoin(std::move(wonLevel), worldId, coins);
}

void LevelEvents::ReportContinue(const Continue& taken)
{
    const bool isTimed = taken.mode == Enum_CF2_1_m::TimeMode;
    // Continues through an ad are left out of these counters; owned, bought and free ones are in.
    if (!taken.watchedAd)
        StatisticsManager::Send(isTimed ? Event::ThirtySecondsUseCount : Event::ThreeCustomersUseCount);
    QTR_SendEvent_Item(
        {isTimed ? "seconds30" : "customers3", AdPosition::LoseExtraTimeCustomers, "use_gem_fail", "use_props_fail"},
        taken.diamonds, taken.watchedAd);
}

void LevelEvents::ReportSecondChance(bool watchedAd, int diamonds)
{
    QTR_SendEvent_Item({"secondchance", AdPosition::LoseRevive, "use_gem_secondchance", "use_props_secondchance"},
                       diamonds, watchedAd);
    // Unlike the counters in ReportContinue, this one includes chances earned by an ad.
    StatisticsManager::Send(Event::SecondChanceUseCount);
}

// All base items share one event and all unlimited ones another, while the counters are sent per
// booster. Two base items and an unlimited one make one use_lv event, one use_infinite_prop event
// and a TriggerItemUse of 3. An empty list sends nothing.
void LevelEvents::ReportBoosters(const std::vector<Item>& boosters)
{
    QTRParam counted = InLevel().SetResSourcePosition("use_lv");
    std::string unlimited;
    for (const Item booster : boosters)
    {
        AdjustSendEvent_ItemUse(booster);
        if (UserItems::IsBaseItem(booster)) counted.AddResouce_Item(booster, 1);
        if (!ZQPropHelper::IsInfiniteProp(booster)) continue;
        // The type is looked up for the real item behind the unlimited one; several are joined
        // with an underscore.
        const QTRParam::Type type = QTRParam::PropResTypeFromPropId(UserItems::GetRealItemEnum(booster));
        unlimited.append(unlimited.empty() ? "" : "_").append(StatisticsManager::GetQtrResTypeString(type));
    }
    // The record was begun before it was known whether a base item is among the boosters, so
    // without one it is dropped here.
    if (std::ranges::any_of(boosters, UserItems::IsBaseItem)) QTRPro_SGameEvent::SendEvent_ResourceUse(counted);
    if (!unlimited.empty())
        QTRPro_SGameEvent::SendEvent_ResourceUse(
            InLevel().SetResSourcePosition("use_infinite_prop").AddParam("res_type", unlimited));
    if (!boosters.empty()) StatisticsTrigger::TriggerItemUse(static_cast<int>(boosters.size()));
}

void LevelEvents::ReportProp(Item prop)
{
    QTRParam record = InLevel().SetResSourcePosition("use_lv");
    // AddResouce_Item tells whether it could name the prop; if not, the event still goes out, with
    // an empty type.
    if (!record.AddResouce_Item(prop, 1)) record.AddParam("res_type", ""); // the hat has no name there
    QTRPro_SGameEvent::SendEvent_ResourceUse(record);
    AdjustSendEvent_ItemUse(prop);
    StatisticsTrigger::TriggerItemUse(1);
}

void LevelEvents::OnCheckItemUseStatistics()
{
    // The names are bound by position, so they have to keep the order of the fields in
    // ZQ_FightManager::Level.
    const auto [world, kitchen, level, star] = TheLevel().CurrentLevel();
    StatisticsManager::Send(Event::PropUserCount);
    // One level has a counter of its own, sent on top of the general one: world 1, kitchen 2,
    // level 24, star 2.
    if (LevelPlace{world, kitchen, level, star} == LevelPlace{1, 2, 24, 2})
        StatisticsManager::Send(Event::PropUsedAtW1K2L24S2);
}
