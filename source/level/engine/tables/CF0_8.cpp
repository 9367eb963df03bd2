#include "level/engine/tables/CF0_8.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"

namespace
{
void DescribeHelp(Columns& has, CF0_8::Help& help, const std::array<std::string_view, 6>& names)
{
    const Rule seconds = Between(0, 60);
    has.Column(names[0], help.Patience, seconds);
    has.Column(names[1], help.CookTime, seconds);
    has.Column(names[2], help.PatienceAdd, seconds);
    has.Column(names[3], help.ModeTime, seconds);
    has.Column(names[4], help.ComboTime, seconds);
    has.Column(names[5], help.CoinAdd, Between(0, 99));
}
} // namespace

void CF0_8::Describe(Columns& has)
{
    const Rule score = Between(-999, 999), low = Between(b2, 0), back = Between(0, 999), seconds = Between(0, 60);

    has.Key("id", id);
    has.Column("i1", i1, Between(0, 99)); // a kitchen may have its rows before it is on a map
    has.Column("i2", i2, Between(0, 99));
    has.Column("i3", i3, Between(0, 99));
    has.Column("b1", b1, score);
    has.Column("b2", b2, score);
    has.Column("b3", b3, low);
    has.Column("b4", b4, low);
    has.Column("b5", b5, Between(0, b1));
    has.Column("b6", b6, back);
    has.Column("b7", b7, back);
    DescribeHelp(has, p, {"p1", "p2", "p3", "p4", "p5", "p6"});
    DescribeHelp(has, s, {"s1", "s2", "s3", "s4", "s5", "s6"});
    has.Column("x1", x1, seconds);
    has.Column("x2", x2, seconds);
    has.Column("d1", d1, seconds);
    has.Column("d2", d2, seconds);
}

void CF0_8::Helper::CacheData()
{
    m_Cfg.clear();
    for (const CF0_8& row : data)
        if (!m_Cfg.try_emplace({row.i1, row.i2, row.i3}, &row).second)
            Log::Warning(Format("CF0_8 重复数据！ID:{0},{1}_{2}_{3}", row.id, row.i1, row.i2, row.i3));
}

const CF0_8* CF0_8::Helper::Get(int worldId, int kitchenId, int level) const
{
    using Place = std::array<int, 3>;
    for (const Place& place : {Place{worldId, kitchenId, level}, {worldId, kitchenId, 0}, {worldId, 0, 0}, {0, 0, 0}})
        if (const auto found = m_Cfg.find(place); found != m_Cfg.end()) return found->second;
    return nullptr;
}
