/*
 * Reads kitchen upgrades and finds them by id with a plain search through the table. There is no
 * separate index to build, so CacheData only reports duplicates, of which lookups return the first
 * in the file.
 */
#include "level/engine/tables/CF6.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"

void CF6::Describe(Columns& has)
{
    const Rule price = Between(1, 99999), isParams = Like("sc_4030:3;…");
    has.Key("id", id);
    has.Optional("lid", name, TextId); // nothing sells the upgrades of an event's own kitchen
    has.Column("d", device, InTable("CF3"));
    has.Optional("o", o);
    has.Optional("c1", priceOfSecondStar, price);
    has.Optional("c2", priceOfThirdStar, price);
    has.Column("p11", coins[0]);
    has.Column("p12", coins[1]);
    has.Column("p13", coins[2]);
    has.Column("p31", seconds[0]);
    has.Column("p32", seconds[1]);
    has.Column("p33", seconds[2]);
    has.Column("p21", portions[0]);
    has.Column("p22", portions[1]);
    has.Column("p23", portions[2]);
    has.Optional("u1", UpgradeDeviceIdList, InTable("CF3"));
    has.Optional("u2", UpgradeFoodIdList, InTable("CF4"));
    has.Optional("dp1", params[0], isParams);
    has.Optional("dp2", params[1], isParams);
    has.Optional("dp3", params[2], isParams);
}

std::vector<int> CF6::UpgradeIdList() const
{
    // Devices come first, then foods, and an id in both lists appears twice.
    std::vector<int> ids = UpgradeDeviceIdList;
    ids.insert(ids.end(), UpgradeFoodIdList.begin(), UpgradeFoodIdList.end());
    return ids;
}

const std::string& CF6::ParamsAt(int star) const
{
    static const std::string nothing;
    // Stars count from 1 and the array from 0, so star 3 reads `params[2]`, while 0 or 4 gives the
    // empty string.
    return star >= 1 && star <= 3 ? params[static_cast<std::size_t>(star) - 1] : nothing;
}

void CF6::Helper::CacheData()
{
    // The search stops at the first row with the id, so a later duplicate gets back another row's
    // address and is reported.
    for (const CF6& row : data)
        if (GetUpgradeConfigById(row.id) != &row) Log::Warning(Format("CF6 重复数据！ID:{0}", row.id));
}

const CF6* CF6::Helper::GetUpgradeConfigById(int id) const
{
    const auto found = std::ranges::find(data, id, &CF6::id);
    return found == data.end() ? nullptr : &*found;
}
