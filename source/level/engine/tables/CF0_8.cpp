/*
 * Checks the rows of the difficulty bands and finds the one for a level. CacheData indexes them by
 * world, kitchen and level, with pointers into the table, so it must run before Get and again
 * after the rows change. Get then widens its search step by step.
 */
#include "level/engine/tables/CF0_8.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"

namespace
{
// The names must be in the order of the members below; both bands share these ranges.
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
    // The bounds come from the row itself: with a lowestScore of -50, easierUpTo and
    // muchEasierUpTo must lie from -50 to 0.
    const Rule score = Between(-999, 999), low = Between(lowestScore, 0), back = Between(0, 999),
               seconds = Between(0, 60);

    has.Key("id", id);
    has.Column("i1", world, Between(0, 99)); // a kitchen may have its rows before it is on a map
    has.Column("i2", kitchen, Between(0, 99));
    has.Column("i3", level, Between(0, 99));
    has.Column("b1", highestScore, score);
    has.Column("b2", lowestScore, score);
    has.Column("b3", easierUpTo, low);
    has.Column("b4", muchEasierUpTo, low);
    has.Column("b5", harderFrom, Between(0, highestScore));
    has.Column("b6", restoredByEasier, back);
    has.Column("b7", restoredByMuchEasier, back);
    DescribeHelp(has, easier, {"p1", "p2", "p3", "p4", "p5", "p6"});
    DescribeHelp(has, muchEasier, {"s1", "s2", "s3", "s4", "s5", "s6"});
    has.Column("x1", harderPatience, seconds);
    has.Column("x2", harderCookTime, seconds);
    has.Column("d1", leastPatience, seconds);
    has.Column("d2", leastCookTime, seconds);
}

void CF0_8::Helper::CacheData()
{
    m_Cfg.clear();
    // Of two rows for one place the first is used.
    for (const CF0_8& row : data)
        if (!m_Cfg.try_emplace({row.world, row.kitchen, row.level}, &row).second)
            Log::Warning(Format("CF0_8 重复数据！ID:{0},{1}_{2}_{3}", row.id, row.world, row.kitchen, row.level));
}

const CF0_8* CF0_8::Helper::Get(int worldId, int kitchenId, int level) const
{
    using Place = std::array<int, 3>;
    // World 2, kitchen 3, level 7 tries (2,3,7), (2,3,0), (2,0,0), then (0,0,0). The order
    // matters, as the first hit wins.
    for (const Place& place : {Place{worldId, kitchenId, level}, {worldId, kitchenId, 0}, {worldId, 0, 0}, {0, 0, 0}})
        if (const auto found = m_Cfg.find(place); found != m_Cfg.end()) return found->second;
    return nullptr;
}
