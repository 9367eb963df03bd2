/*
 * Collects the members of one event, fills in what the caller left out, and writes them as JSON.
 * Callers add their members and resources first; ToJsonString comes last, because it puts the
 * defaults into the record itself before Serialise turns it into text. Level data come from the
 * running level if there is one, and otherwise from the latest level on the map. The table
 * ReportedProps links a prop to its resource type and to the member that tells how many the player
 * owns.
 */
#include "platform/analytics/QTRParam.h"

#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/ZQGameConfigManager.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/AnalyticsHooks.h"
#include "platform/analytics/JsonObjectWriter.h"
#include "platform/analytics/StatisticsManager.h"

namespace
{
struct ReportedProp
{
    QTRParam::Item item;
    QTRParam::Type type;
    std::string_view ownedKey;
};
// AddOwnedResources adds the counts in this order. SkipAd has no resource type, so it can be
// counted as owned but not reported as gained or spent.
constexpr ReportedProp ReportedProps[] = {
    {QTRParam::Item::UltraCooker, QTRParam::Type::UltraCooker, "current_ultracooker"},
    {QTRParam::Item::DoubleProfit, QTRParam::Type::DoubleProfit, "current_doubleprofit"},
    {QTRParam::Item::InstantCook, QTRParam::Type::InstantCook, "current_instantcook"},
    {QTRParam::Item::AutoServing, QTRParam::Type::AutoServing, "current_autoserving"},
    {QTRParam::Item::Cake, QTRParam::Type::Cake, "current_cake"},
    {QTRParam::Item::MagicWand, QTRParam::Type::MagicWand, "current_magicwand"},
    {QTRParam::Item::Candy, QTRParam::Type::Candy, "current_candy"},
    {QTRParam::Item::SecondChance, QTRParam::Type::SecondChance, "current_secondchance"},
    {QTRParam::Item::ThreeCustomers, QTRParam::Type::ThreeCustomers, "current_3customers"},
    {QTRParam::Item::ThirtySeconds, QTRParam::Type::ThirtySeconds, "current_30seconds"},
    {QTRParam::Item::SkipAd, {}, "current_coupon"},
};
} // namespace

QTRParam::QTRResourceParamData* QTRParam::Find(std::string_view key)
{
    // The pointer is good only until AddParam next adds a key, since push_back may move the
    // elements.
    const auto found = std::ranges::find(m_params, key, &QTRResourceParamData::key);
    return found == m_params.end() ? nullptr : &*found;
}

QTRParam& QTRParam::AddParam(std::string_view key, Value value, As kind)
{
    if (QTRResourceParamData* known = Find(key))
        known->value = std::move(value);
    else
        m_params.push_back({std::string(key), std::move(value), kind == As::Resource});
    return *this;
}

// ---- resources

QTRParam& QTRParam::SetResSourcePosition(Get source)
{
    return SetResSourcePosition(StatisticsManager::GetQtrResTypeString(source));
}

QTRParam& QTRParam::SetResSourcePosition(Use source)
{
    return SetResSourcePosition(StatisticsManager::GetQtrResTypeString(source));
}

QTRParam& QTRParam::AddResouce(Type type, int count)
{
    return count > 0 ? AddParam(StatisticsManager::GetQtrResTypeString(type), count, As::Resource) : *this;
}

bool QTRParam::AddResouce_Item(Item uitem, int count)
{
    const Type type = PropResTypeFromPropId(uitem);
    // The bounds rely on the order of the enum, where UltraCooker is 10003 and Candy 10009.
    // SecondChance, 10010, is refused, and so is an item without a type, whose Type{} is 0.
    if (count < 1 || type < Type::UltraCooker || type > Type::Candy) return false;
    AddResouce(type, count);
    return true;
}

QTRParam::Type QTRParam::PropResTypeFromPropId(Item prop)
{
    const auto* found = std::ranges::find(ReportedProps, prop, &ReportedProp::item);
    return found == std::end(ReportedProps) ? Type{} : found->type;
}

// ---- default members

bool QTRParam::ParseParamFight() { return AnalyticsHooks::addLevelContext(*this); }

// Makes ToJsonString skip ParseParamFight, which would overwrite the caller's level members with
// those of the running level.
QTRParam& QTRParam::KeepLevel()
{
    m_keepsLevel = true;
    return *this;
}

void QTRParam::AddMapPosition()
{
    constexpr int BestStar = 3;
    const AnalyticsHooks::MapPosition latest = AnalyticsHooks::latestLevel();
    // Members that are already in the record stay, so a caller may give some of them and leave the
    // rest to the map.
    if (!Find("world_id")) WorldID(latest.world);
    if (!Find("kitchen_id")) KitchenID(latest.kitchen);
    if (!Find("level_id")) Level(latest.level);
    // Reports one star more than was earned, up to 3: 0 gives 1, 2 gives 3, and 3 stays 3.
    if (!Find("star")) Star(std::clamp(latest.stars, 0, BestStar - 1) + 1);
    if (!Find("model")) Model(MainMap);
}

void QTRParam::AddOwnedResources()
{
    const QTRResourceParamData* member = Find("world_id");
    // Coins are asked for by world, so the record's own world decides. A world_id that doesn't
    // hold an int counts as missing. The number is copied to `world` before the first AddParam
    // below, which could move the member that `named` points into.
    const int* named = member ? std::get_if<int>(&member->value) : nullptr;
    const int world = named ? *named : AnalyticsHooks::latestLevel().world;
    AddParam("current_gem", AnalyticsHooks::diamonds());
    AddParam("current_coin", AnalyticsHooks::coins(world));
    for (const ReportedProp& prop : ReportedProps) AddParam(prop.ownedKey, CD0_Item::countOf(prop.item));
}

std::string QTRParam::ToJsonString(Defaults defaults)
{
    // Replaces an archive_id that the caller has added.
    AddParam("archive_id", ZQBaseSDKManager::Instance().GetArchiveId());
    if (defaults.addDebugMode) AddParam("isdebug", ZQGameConfigManager::IsDebugMode ? "debug" : "release");
    if (!defaults.addDefaultValue) return Serialise();

    // Must come before AddOwnedResources, which reads world_id from the record.
    if (m_keepsLevel || !ParseParamFight()) AddMapPosition(); // which adds only what it lacks
    if (defaults.addAdsType && Find("event_page")) AddParam("ads_type", "video");
    if (defaults.addUserResouce) AddOwnedResources();
    return Serialise();
}

std::string QTRParam::Serialise() const
{
    JsonObjectWriter body;
    std::optional<std::string> resources;
    for (const QTRResourceParamData& param : m_params)
    {
        // False for an empty value, an infinite number or a NaN; a resource with such a value
        // isn't listed in res_type either.
        const bool isWritten = std::visit([&](const auto& value) { return body.Add(param.key, value); }, param.value);
        // Resources with the keys a and b give "a_b"; if none was written, res_type is left out.
        if (isWritten && param.addto_res_type) resources = resources ? *resources + "_" + param.key : param.key;
    }
    if (resources) body.Add("res_type", *resources);
    return body.Text();
}
