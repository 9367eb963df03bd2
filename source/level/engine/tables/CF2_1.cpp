/*
 * Describes the levels, with a row per level and star, and prepares them for play. CacheData
 * indexes the rows, resets their drawn values to the plain columns and collects device unlocks and
 * upgrade tips. Init draws the actual lc, m1 and t1 of one row, so it has to come after CacheData,
 * which would overwrite them. ReadTips parses the tips both for checking and for use.
 */
#include "level/engine/tables/CF2_1.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/scene/FieldValue.h"
#include "framework/util/ZQStringExtensions.h"

// A combined rule forbids each of its parts: Angry_Burnt forbids Angry and Burnt, but not Trash. A
// combined `what` is forbidden only by the same rule or by the one with all three.
bool Forbids(Enum_CF2_1_lc rule, Enum_CF2_1_lc what)
{
    using Rule = Enum_CF2_1_lc;
    if (rule == what || rule == Rule::Angry_Burnt_Trash) return true;
    switch (what)
    {
    case Rule::Angry: return rule == Rule::Angry_Burnt || rule == Rule::Angry_Trash;
    case Rule::Burnt: return rule == Rule::Angry_Burnt || rule == Rule::Burnt_Trash;
    case Rule::Trash: return rule == Rule::Angry_Trash || rule == Rule::Burnt_Trash;
    default: return false;
    }
}

namespace
{
std::vector<UpgradeTipOrderCfg> ReadTips(std::string_view text, int lv)
{
    std::vector<UpgradeTipOrderCfg> tips;
    for (const std::string_view entry : SplitList(text, ';'))
    {
        const std::vector<int> numbers = ZQStringExtensions::SplitToIntList(entry, '_');
        // Entries without exactly two numbers are dropped silently; "30_1;40_2" gives two tips.
        if (numbers.size() == 2 && SplitList(entry, '_').size() == 2) tips.push_back({numbers[0], numbers[1], lv});
    }
    return tips;
}

bool AreTips(std::string_view cell, const Rule&, const OtherTables& tables)
{
    const std::vector<UpgradeTipOrderCfg> tips = ReadTips(cell, 0);
    // ReadTips drops bad entries, so a smaller count reveals them: "30_1;40" has two entries but
    // gives one tip.
    return tips.size() == SplitList(cell, ';').size() && std::ranges::all_of(tips, [&](const UpgradeTipOrderCfg& tip) {
               return tables.Have("CF6", std::to_string(tip.Id)) && tip.Star >= 1 && tip.Star <= 3;
           });
}
const Rule TipList{"upgrades of CF6 and a star of each, as 30_1;40_2", &AreTips};
} // namespace

void CF2_1::Describe(Columns& has)
{
    const Rule row = InTable("CF1.p1"), seconds = Between(0, 600);

    has.Key("id", id);
    has.Key("lv", lv, s);
    has.Column("s", s, Between(1, 3));
    has.Optional("tn", tn);
    has.Column("h1", patienceKey, row);
    has.Column("h1a", burningKey, row);
    has.Column("h2", arrivalsKey, row);
    has.Optional("h11", firstCustomerKey, row);
    has.Optional("h12", fastServeDelay, seconds);
    has.Optional("h3", fixedGroupsKey, row);
    has.Optional("h4", randomGroupsKey, row);
    has.Optional("h21", walkingSpeedKey, row);
    has.Column("sc", hasSpecialCustomers, ZeroOrOne);
    has.Column("m", m);
    has.Column("m1", m1, Between(1, 600));
    has.Optional("m2", m2, Between(m1, 600));
    has.Column("t", t);
    has.Rising("t1", t1, lv, Between(1, 99999)); // from star to star
    has.Optional("t2", t2, Between(t1, 99999));
    has.Column("up", showsTips);
    has.Optional("up1", tips, TipList);
    has.Column("lc", lc);
    has.Column("lt", lt);
    has.Optional("u1", UnlockDeviceList, InTable("CF3"));
}

void CF2_1::Init()
{
    // The end passed to Random::Int is exclusive, hence the added one.
    const auto oneOf = [](int from, int to) { return Enum_CF2_1_lc{Random::Int(from, to + 1)}; };
    lc_Real = lc;
    if (lc == Enum_CF2_1_lc::RandomOne) lc_Real = oneOf(1, 3);
    if (lc == Enum_CF2_1_lc::RandomTwo) lc_Real = oneOf(4, 6);
    if (lc == Enum_CF2_1_lc::RandomAll) lc_Real = oneOf(1, 7);

    // Without a range m1_Real keeps the value from CacheData.
    if (m1 > 0 && m2 > 0) m1_Real = Random::Int(m1, m2 + 1);
    // A goal without a range is left as it is, and isn't capped below either.
    if (t1 < 1 || t2 < 1) return;
    t1_Real = Random::Int(t1, t2 + 1);
    if (m != Enum_CF2_1_m::CustomerMode) return;
    constexpr int MostDishes = 3; // per customer
    // Needs m1_Real drawn already. With 10 customers a drawn goal of 38 dishes becomes 30, and one
    // of 12 likes becomes 10.
    if (t == Enum_CF2_1_t::ServeDishes) t1_Real = std::min(t1_Real, MostDishes * m1_Real);
    if (t == Enum_CF2_1_t::EarnLikes) t1_Real = std::min(t1_Real, m1_Real);
}

std::vector<UpgradeTipOrderCfg> CF2_1::UpgradeOrderList() const { return ReadTips(tips, lv); }

void CF2_1::Helper::CacheData()
{
    m_Cfg.clear();
    m_DeviceUnlockConfig.clear();
    UpgradeTipOrderCfgList.clear();
    for (CF2_1& row : data)
    {
        row.lc_Real = row.lc;
        row.m1_Real = row.m1;
        row.t1_Real = row.t1;
        if (!m_Cfg.try_emplace({row.lv, row.s}, &row).second)
            Log::Warning(Format("CF2_1 重复数据！ID:{0},{1}", row.id, row.GetKey()));
        // The first row that names a device decides its level, even if a later row has a lower
        // one.
        for (const int device : row.UnlockDeviceList) m_DeviceUnlockConfig.try_emplace(device, row.lv);
        for (const UpgradeTipOrderCfg& tip : row.UpgradeOrderList()) UpgradeTipOrderCfgList.push_back(tip);
    }
}

const CF2_1* CF2_1::Helper::GetLevelCfg(int lv, int star) const
{
    const auto found = m_Cfg.find({lv, star});
    return found == m_Cfg.end() ? nullptr : found->second;
}

int CF2_1::Helper::GetDeviceUnlockLv(int deviceId) const
{
    const auto found = m_DeviceUnlockConfig.find(deviceId);
    // 0 means that no row unlocks the device.
    return found == m_DeviceUnlockConfig.end() ? 0 : found->second;
}
