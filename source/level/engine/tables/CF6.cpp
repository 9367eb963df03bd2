#include "level/engine/tables/CF6.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"

void CF6::Describe(Columns& has)
{
    const Rule price = Between(1, 99999), params = Like("sc_4030:3|dw_4050:1;…");
    has.Key("id", id);
    has.Optional("lid", lid, TextId); // nothing sells the upgrades of an event's own kitchen
    has.Column("d", d, InTable("CF3"));
    has.Optional("o", o);
    has.Optional("c1", c1, price);
    has.Optional("c2", c2, price);
    has.Column("p11", p11);
    has.Column("p12", p12);
    has.Column("p13", p13);
    has.Column("p31", p31);
    has.Column("p32", p32);
    has.Column("p33", p33);
    has.Column("p21", p21);
    has.Column("p22", p22);
    has.Column("p23", p23);
    has.Optional("u1", UpgradeDeviceIdList, InTable("CF3"));
    has.Optional("u2", UpgradeFoodIdList, InTable("CF4"));
    has.Optional("dp1", dp1, params);
    has.Optional("dp2", dp2, params);
    has.Optional("dp3", dp3, params);
}

std::vector<int> CF6::UpgradeIdList() const
{
    std::vector<int> ids = UpgradeDeviceIdList;
    ids.insert(ids.end(), UpgradeFoodIdList.begin(), UpgradeFoodIdList.end());
    return ids;
}

const std::string& CF6::ParamsAt(int star) const
{
    static const std::string nothing;
    return star == 1 ? dp1 : star == 2 ? dp2 : star == 3 ? dp3 : nothing;
}

void CF6::Helper::CacheData()
{
    for (const CF6& row : data)
        if (GetUpgradeConfigById(row.id) != &row) Log::Warning(Format("CF6 重复数据！ID:{0}", row.id));
}

const CF6* CF6::Helper::GetUpgradeConfigById(int id) const
{
    const auto found = std::ranges::find(data, id, &CF6::id);
    return found == data.end() ? nullptr : &*found;
}
