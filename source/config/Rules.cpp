/*
 * Defines the named rules that table columns are checked against. Each rule at the end pairs a
 * description with a function that gets a cell's text and says whether it fits; a few are built
 * from the engine's general rules instead. List rules split the cell and need every entry to pass,
 * so one bad entry refuses the whole cell. Item checks accept an id that the code names or one
 * that the key table lists.
 */
#include "config/Rules.h"

#include "config/AddressableAssetManager.h"
#include "config/CD0_GConfig.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "config/ZQGooglePlayAssetDeliveryCfg.h"
#include "config/ZQPADManager.h"
#include "engine/base/ReadWhole.h"
#include "engine/scene/FieldValue.h"

#include <chrono>

namespace
{
// Unreadable text and a real 0 look the same to callers, so they accept only numbers above zero
// where a number is needed.
int IntOrZero(std::string_view text)
{
    int number = 0;
    return ReadWhole(text, number) ? number : 0;
}

// A row of the item list makes an item. Variants of boosters have none, and are known by their names in the code.
bool IsItem(std::string_view cell)
{
    // The named items come first, which spares loading the table for them. For other ids a table
    // that fails to load means no.
    if (!MemberName(MembersOf(Enum_CD0_GConfig_data{}), IntOrZero(cell)).empty()) return true;
    const auto table = TableKind::Load(AddressableAssetManager::AddressOf("CD0_GConfig"));
    return table && std::ranges::any_of(static_cast<const TableAsset<CD0_GConfig>&>(*table).data, [&](auto& row) {
               return row.k == Enum_CD0_GConfig_k::PropList && row.p1 == cell;
           });
}
bool IsItemId(std::string_view cell, const Rule&, const OtherTables&) { return IsItem(cell); }

// From an hour on, a reward's cell shows unlimited energy in hours.
bool CanBeShown(std::string_view item, int number)
{
    constexpr int Hour = 60;
    const bool isEnergy = Enum_CD0_GConfig_data{IntOrZero(item)} == Enum_CD0_GConfig_data::UnlimitedEnergyOneMinute;
    // For energy 59 and 120 pass, but 90 doesn't, as it is neither below an hour nor a whole
    // number of hours.
    return !isEnergy || number < Hour || number % Hour == 0;
}

bool AreItems(std::string_view cell, const Rule&, const OtherTables&)
{
    return std::ranges::all_of(SplitList(cell, ','), [](std::string_view entry) {
        const std::vector<std::string_view> parts = SplitList(entry, '_');
        // 109101_2 gives 2 and a bare 109121 gives 1. An unreadable count becomes 0 and is
        // refused; a third part is refused by the size check below.
        const int number = parts.size() == 2 ? IntOrZero(parts[1]) : 1;
        return IsItem(parts[0]) && parts.size() <= 2 && number > 0 && CanBeShown(parts[0], number);
    });
}

bool AreAvatars(std::string_view cell, const Rule&, const OtherTables& tables)
{
    return std::ranges::all_of(SplitList(cell, ','),
                               [&](std::string_view avatar) { return tables.Have("AvatarConfig", avatar); });
}

bool IsDate(std::string_view cell, const Rule&, const OtherTables&)
{
    using namespace std::chrono;
    const int date = IntOrZero(cell);
    // 20260105 splits into 2026, 1 and 5. ok() also knows the length of months, so 20260230 fails.
    return cell.size() == 8 && year_month_day{year(date / 10000), month(date / 100 % 100), day(date % 100)}.ok();
}

bool AreWeekdays(std::string_view cell, const Rule&, const OtherTables&)
{
    return std::ranges::all_of(SplitList(cell, ','),
                               [](std::string_view day) { return IntOrZero(day) >= 1 && IntOrZero(day) <= 7; });
}

bool IsLevelAndStars(std::string_view cell, const Rule&, const OtherTables&)
{
    const std::vector<std::string_view> parts = SplitList(cell, '-');
    // The stars are compared as text, so the length check is needed: 12 would otherwise sort
    // between 0 and 3 and pass.
    if (parts.size() != 4 || parts[3].size() != 1 || parts[3] < "0" || parts[3] > "3") return false;
    return IntOrZero(parts[0]) > 0 && IntOrZero(parts[1]) > 0 && IntOrZero(parts[2]) > 0;
}

bool IsPack(std::string_view cell, const Rule&, const OtherTables&)
{
    return std::ranges::any_of(ZQGooglePlayAssetDeliveryCfg::Load().assetList, [&](const auto& pack) {
        // Both names go through FullName, so that they are compared in the same form.
        return ZQPADManager::FullName(pack.PackName) == ZQPADManager::FullName(cell);
    });
}
} // namespace

const Rule TextId = InTable("CD9_Lan_en");
const Rule ItemId{"an item of CD0_GConfig, key 119101", &IsItemId};
const Rule ItemList{"items and their numbers, as 109101_2,109121; from an hour on, energy in whole hours", &AreItems};
const Rule AvatarList{"rows of AvatarConfig, as 8011,9012", &AreAvatars};
const Rule ProductId = InTable("ShopDataConfig.product_id_internal");
const Rule AmountText = Like("100");
const Rule ZeroOrOne = Between(0, 1);
const Rule DateText{"a day, as 20260105", &IsDate};
const Rule WeekdayList{"weekdays from 1 for Monday to 7 for Sunday, as 1,7", &AreWeekdays};
const Rule LevelAndStars{"world, kitchen, level and up to 3 stars, as 1-2-10-3", &IsLevelAndStars};
const Rule PackName{"an asset pack of ZQGooglePADCfg.json", &IsPack};
