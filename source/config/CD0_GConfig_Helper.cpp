/*
 * Builds an index of the global key table and answers lookups from it. CacheGConfig must run first
 * with a table that isn't null: it sorts the rows into one list per key and drops duplicates by
 * the rule that RuleOf gives for the key. The lookups go through RowsOf, so a key without rows
 * gives an empty list or null. Lists hold pointers into the table, which m_table keeps alive;
 * caching again clears them, so rows and lists from earlier calls shouldn't be kept.
 */
#include "config/CD0_GConfig_Helper.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Log.h"

namespace
{
using Key = Enum_CD0_GConfig_k;

// What identifies a row among those of its key.
enum class Identity {
    ByKey,     // there is one such row
    ByP1,      // a number: an item, a world
    ByP1Text,  // p1 compared as text
    ByP1AndP2, // a world's kitchen
    ByNothing  // all are kept
};
enum class Duplicate { Warn, Ignore };

// GetCD0_GConfigByK reads this rule too: a key moved from ByKey to another identity makes it
// return null.
std::pair<Identity, Duplicate> RuleOf(Key k)
{
    switch (k)
    {
    case Key::WorldLevelConfig:
    case Key::PropList:
    case Key::PropUnlockLevel: return {Identity::ByP1, Duplicate::Warn};
    case Key::RemoteStorageKey: return {Identity::ByP1Text, Duplicate::Warn};
    case Key::OpenYachtKitchen_Id: return {Identity::ByP1Text, Duplicate::Ignore};
    case Key::OpenDiningCarKitchen_World1_Kitchen2:
    case Key::OpenSeasonKitchen_World1_Kitchen2:
    case Key::OpenEndlessChallengeKitchen_World1_Kitchen2: return {Identity::ByP1AndP2, Duplicate::Ignore};
    case Key::S_PropState:
    case Key::S_PropCount:
    case Key::PropPrice: return {Identity::ByNothing, Duplicate::Ignore};
    default: return {Identity::ByKey, Duplicate::Warn};
    }
}

bool AreSame(const CD0_GConfig& a, const CD0_GConfig& b, Identity identity)
{
    switch (identity)
    {
    case Identity::ByKey: return true;
    case Identity::ByP1: return a.p1_vint() == b.p1_vint();
    case Identity::ByP1Text: return a.p1 == b.p1;
    case Identity::ByP1AndP2: return a.p1 == b.p1 && a.p2 == b.p2;
    case Identity::ByNothing: break;
    }
    return false;
}

void WarnOfDuplicate(const CD0_GConfig& row)
{
    std::string message = "CD0_GConfig 重复数据！ID:" + std::to_string(row.id);
    message += row.k == Key::WorldLevelConfig ? ",P1:" + std::to_string(row.p1_vint()) : ",k:" + NameOf(row.k);
    if (row.k == Key::RemoteStorageKey) message += ",p1:" + row.p1;
    Log::Warning(message);
}
} // namespace

int CD0_Item::Count() const { return countOf(Enum_CD0_GConfig_data{id}); }

void CD0_GConfig_Helper::CacheGConfig(std::shared_ptr<const TableAsset<CD0_GConfig>> table)
{
    m_table = std::move(table);
    m_CachedGConfigs.clear();
    for (const CD0_GConfig& row : m_table->data)
    {
        // Skipped before the comparison, so several rows with an empty p1 cause no warning.
        if (row.k == Key::RemoteStorageKey && row.p1.empty()) continue;
        const auto [identity, duplicate] = RuleOf(row.k);
        Rows& rows = m_CachedGConfigs[row.k];
        // Compares only with rows already kept under the same key, which is why AreSame needn't
        // look at k.
        if (std::ranges::any_of(rows, [&](auto* other) { return AreSame(row, *other, identity); }))
        {
            if (duplicate == Duplicate::Warn) WarnOfDuplicate(row);
            continue;
        }
        rows.push_back(&row);
        // Reached only by kept rows. That loses no kitchen, as a dropped duplicate has the same
        // p2.
        if (row.k == Key::OpenSeasonKitchen_World1_Kitchen2) m_FightKitchenDic.insert(row.p2_vint());
    }
}

const CD0_GConfig* CD0_GConfig_Helper::GetCD0_GConfigByK(Key k) const
{
    const Rows& rows = RowsOf(k);
    // WorldLevelConfig gives null even if it has a single row, since its identity is ByP1.
    return rows.empty() || RuleOf(k).first != Identity::ByKey ? nullptr : rows[0];
}

std::vector<CD0_Item> CD0_GConfig_Helper::GetUserOwendPropsList() const
{
    using Item = Enum_CD0_GConfig_data;
    const auto startsWhenGranted = [](Item item) {
        // Both ends count: 109111 to 109114 are left out, and so is 109140, while the timed 109201
        // goes on to the count.
        return (item >= Item::UltraCookerUnlimited && item <= Item::AutoServingUnlimited) ||
               item == Item::UnlimitedEnergyOneMinute;
    };
    std::vector<CD0_Item> owned;
    for (const CD0_GConfig* row : RowsOf(Key::PropList))
    {
        const CD0_Item item{row->p1_vint(), row->NameText(), row->DescriptionText(), row->IsOfEvent()};
        if (!startsWhenGranted(Item{item.id}) && item.Count() > 0) owned.push_back(item);
    }
    return owned;
}

const CD0_GConfig_Helper::Rows& CD0_GConfig_Helper::RowsOf(Key k) const
{
    // Outlives the call, so that a reference to it can be returned for a key without rows.
    static const Rows none;
    const auto found = m_CachedGConfigs.find(k);
    return found == m_CachedGConfigs.end() ? none : found->second;
}

const CD0_GConfig* CD0_GConfig_Helper::Find(Key k, int p1) const
{
    const Rows& rows = RowsOf(k);
    // Takes the first match in table order, which matters for the keys that keep all their rows.
    const auto found = std::ranges::find(rows, p1, [](const CD0_GConfig* row) { return row->p1_vint(); });
    return found == rows.end() ? nullptr : *found;
}
