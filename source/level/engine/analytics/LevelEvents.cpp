#include "level/engine/analytics/LevelEvents.h"

#include "level/engine/run/ZQ_FightManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/analytics/StatisticsManager.h"
#include "platform/analytics/StatisticsTrigger.h"

namespace
{
QTRParam InLevel()
{
    QTRParam record;
    record.ParseParamFight();
    return record;
}

void QTR_SendEvent_GetLv(int coins, int diamonds)
{
    if (coins < 1 && diamonds < 1) return;
    QTRParam record = InLevel().SetResSourcePosition("get_lv");
    record.AddParam("res_type", diamonds < 1 ? "coin" : coins < 1 ? "gem" : "gem_coin");
    if (diamonds > 0) record.AddParam("gem", diamonds);
    if (coins > 0) record.AddParam("coin_world", TheLevel().CurrentLevel().worldId).AddParam("coin", coins);
    QTRPro_SGameEvent::SendEvent_ResourceGet(record);
}
} // namespace

void LevelEvents::ReportWin(int coins, int diamonds)
{
    QTRPro_SGameEvent::SendEvent_LevelResult(QTRPro_SGameEvent::LevelResult::Success);
    QTR_SendEvent_GetLv(coins, diamonds);
    StatisticsTrigger::OnWinStatistics();
}

// A prop that is bought or earned on the spot is reported as gained, and then as used.
void LevelEvents::ReportContinue(const Continue& taken)
{
    using enum StatisticsManager::Event;
    const bool isTimed = taken.mode == Enum_CF2_1_m::TimeMode;
    if (!taken.watchedAd) StatisticsManager::Send(isTimed ? ThirtySecondsUseCount : ThreeCustomersUseCount);
    if (taken.diamonds < 0) return;

    const char* key = isTimed ? "seconds30" : "customers3";
    const auto withProp = [key](QTRParam record) { return record.AddParam(key, 1).AddParam("res_type", key); };
    if (taken.watchedAd)
        QTRPro_SGameEvent::SendEvent_ResourceGet(
            withProp(InLevel().SetResSourcePosition("get_vad").AddParam("event_page", "vadlost")));
    else if (taken.diamonds > 0)
    {
        QTRPro_SGameEvent::SendEvent_ResourceUse(
            InLevel().AddParam("res_type", "gem").SetResSourcePosition("use_gem_fail").AddParam("gem", taken.diamonds));
        QTRPro_SGameEvent::SendEvent_ResourceGet(withProp(InLevel().SetResSourcePosition("get_gem")));
    }
    QTRPro_SGameEvent::SendEvent_ResourceUse(withProp(InLevel().SetResSourcePosition("use_props_fail")));
}
