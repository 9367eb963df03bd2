/*
 * Picks a random idle animation from a comma-separated list, binds the columns of the table and
 * looks rows up by id with a linear search.
 */
#include "level/engine/tables/CF0_6.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/scene/FieldValue.h"

std::string CF0_6::RandomIdle() const
{
    std::vector<std::string_view> idles = SplitList(randomIdles, ',');
    // An empty cell or a doubled comma, as in "wave,,look", must not yield an empty name.
    std::erase(idles, "");
    return idles.empty() ? "" : std::string(*Random::visuals.Item(idles));
}

void CF0_6::Describe(Columns& has)
{
    has.Key("id", id);
    has.Column("p1", walk);
    has.Column("p2", walkHappy);
    has.Column("p3", walkAngry);
    has.Column("p11", idle);
    has.Column("p12", randomIdles);
    has.Column("p21", turnAngry);
    has.Column("p22", angry);
    has.Column("p31", beHappy);
    has.Column("p32", leaveHappy);
    has.Column("p41", leaveAngry);
    has.Optional("p23", p23);
    has.Optional("p42", p42);
}

void CF0_6::Helper::CacheData()
{
    // The lookup returns the first row with an id, so of the ids 5, 7, 5 the third row finds the
    // first and is reported.
    for (const CF0_6& row : data)
        if (GetConfigById(row.id) != &row) Log::Warning(Format("CF0_6 重复数据！ID:{0}", row.id));
}

const CF0_6* CF0_6::Helper::GetConfigById(int id) const
{
    const auto found = std::ranges::find(data, id, &CF0_6::id);
    return found == data.end() ? nullptr : &*found;
}
