// What analytics events say about the running level. The labels are those that the back end's reports filter by.

#include "level/engine/run/ZQ_FightManager.h"
#include "platform/analytics/AnalyticsHooks.h"
#include "platform/analytics/QTRParam.h"

namespace
{
// Types without a map of their own, Main and Pink among them, count as the main map.
QTRParam::Map MapOf(LevelType type)
{
    switch (type)
    {
    case LevelType::Yacht: return QTRParam::YachtMap;
    case LevelType::DiningCar: return QTRParam::DiningCarMap;
    case LevelType::Season: return QTRParam::SeasonMap;
    case LevelType::StarChefShow: return QTRParam::StarChefMap;
    default: return QTRParam::MainMap;
    }
}

// Returns false, with the record untouched, when there is no run or its row has level 0.
bool AddLevelContext(QTRParam& record)
{
    constexpr int ReplayStar = 5, EventStar = 1;
    const ZQ_FightDataManager* run = TheLevel().FightData();
    if (!run || run->LevelCfg().lv == 0) return false;
    const LevelType type = TheLevel().LevelTypeD();
    const ZQ_FightManager::Level& place = TheLevel().CurrentLevel();
    record.Model(MapOf(type)).WorldID(place.worldId).KitchenID(place.kitchenId).Level(run->LevelCfg().lv);
    if (type == LevelType::Main) record.Star(run->LevelCfg().s);
    if (type == LevelType::Pink) record.Star(ReplayStar);
    // The comparison relies on the order of LevelType: a type added between Yacht and StarChefShow
    // gets star 1 too. A type that fits none of the three tests is reported without a star.
    if (type >= LevelType::Yacht && type <= LevelType::StarChefShow) record.Star(EventStar);
    return true;
}

void AddDifficulty(QTRParam& record)
{
    // Indexed by the value of DiffType, so the order of the labels has to follow that enum. A run
    // without an adjustment takes the first one, for normal.
    constexpr const char* LabelOfBand[] = {"正常", "一级降难", "二级降难", "升难"};
    const auto& adjustment = TheLevel().DynamicDifficultyConfig();
    record.AddParam("level_d", LabelOfBand[adjustment ? static_cast<int>(adjustment->DiffType) : 0]);
}

// The counted word forms the parameter names. A coin goal of 300 with 120 reached gives
// coin_target 300 and coin_get 120; without a reached value, as on entering, the second is left
// out.
void AddGoal(QTRParam& record, const ZQ_FightDataManager& run, std::optional<int> reached)
{
    const auto add = [&](const char* label, const std::string& counted) {
        record.AddParam("level_type", label).AddParam(counted + "_target", run.GetProgress().Target);
        if (reached) record.AddParam(counted + "_get", *reached);
    };
    switch (run.LevelCfg().t)
    {
    case Enum_CF2_1_t::ServeDishes: return add("盘子数", "plate");
    case Enum_CF2_1_t::EarnLikes: return add("点赞", "like");
    case Enum_CF2_1_t::EarnCoins: return add("金币", "coin");
    }
}

void AddLoseCondition(QTRParam& record, Enum_CF2_1_lc rule)
{
    constexpr std::pair<Enum_CF2_1_lc, const char*> Labels[] = {
        {Enum_CF2_1_lc::Angry, "生气"}, {Enum_CF2_1_lc::Burnt, "烧焦"}, {Enum_CF2_1_lc::Trash, "扔垃圾桶"}};
    std::string limited;
    // Labels are joined in the order of the table, whatever the rule's own order: Angry with Trash
    // gives 生气_扔垃圾桶. A rule that forbids none of them adds no parameter.
    for (const auto& [condition, label] : Labels)
        if (Forbids(rule, condition)) limited.append(limited.empty() ? "" : "_").append(label);
    if (!limited.empty()) record.AddParam("limited", limited);
}

// Needs a running level, as the run is used without a check; the same goes for the result below.
void ParseParamFightLevelEnter(QTRParam& record)
{
    const ZQ_FightDataManager& run = *TheLevel().FightData();
    const CF2_1& row = run.LevelCfg();
    AddDifficulty(record);
    const char* mode = row.m == Enum_CF2_1_m::TimeMode ? "time" : "customer";
    // The mode and its amount in one word: 60 in time mode gives time60.
    record.AddParam("level_tag", mode + std::to_string(row.m1_Real));
    AddGoal(record, run, std::nullopt);
    AddLoseCondition(record, row.lc_Real);
}

std::string ResultText(AnalyticsHooks::LevelResult result)
{
    switch (result)
    {
    case AnalyticsHooks::LevelResult::Quit: return "quit";
    case AnalyticsHooks::LevelResult::Failed: return "failed";
    default: return "success";
    }
}

void ParseParamFightLevelResult(QTRParam& record, AnalyticsHooks::LevelResult result)
{
    const ZQ_FightDataManager& run = *TheLevel().FightData();
    const ZQ_FightDataManager::Progress& progress = run.GetProgress();
    AddDifficulty(record);
    const bool isTimed = run.LevelCfg().m == Enum_CF2_1_m::TimeMode;
    const int left = isTimed ? static_cast<int>(progress.SecondsLeft) : progress.GuestsToCome;
    // Under the same name as on entering, but here it is what remains: whole seconds in time mode,
    // so 12.7 becomes 12, otherwise the guests still to come. Overtime counts as 0.
    record.AddParam("level_tag", std::to_string(std::max(0, left)));
    AddGoal(record, run, progress.ReachedWithFlying); // a win is reported at once
    AddLoseCondition(record, run.LevelCfg().lc_Real);
    if (TheLevel().ConditionTriggered) record.AddParam("is_limited", "是");
    record.AddParam("level_time_used", static_cast<int>(TheLevel().FightDuration()));
    // After at least one retry the result has a prefix, as in revive_failed, so these runs can be
    // told from those finished at the first go.
    record.AddParam("level_result", (progress.RetryCount > 0 ? "revive_" : "") + ResultText(result));
}
} // namespace

PLUG_IN(LevelAnalytics)
{
    AnalyticsHooks::addLevelContext.Add("Level", AddLevelContext);
    AnalyticsHooks::addLevelEnter.Add("Level", ParseParamFightLevelEnter);
    AnalyticsHooks::addLevelResult.Add("Level", ParseParamFightLevelResult);
}
