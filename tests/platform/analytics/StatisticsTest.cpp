/*
 * Drives events, reward sources and counters through the analytics layer and compares what reaches
 * the back ends, read through TakeSent. Each read yields the lines sent since the one before, so a
 * test can check one step at a time. Which events have already gone out survives a restart, while
 * the tables have to be loaded again.
 */
#include "config/ZQGameConfigManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/analytics/AnalyticsTest.h"
#include "platform/analytics/CD19_Statistics.h"
#include "platform/analytics/StatisticsManager.h"
#include "platform/analytics/StatisticsTrigger.h"
#include "player/CurrencyEvents.h"

namespace
{
class StatisticsTest : public AnalyticsTest
{
protected:
    using Event = StatisticsManager::Event;

    // Keeps what follows the first underscore, so "event 2_LevelComplete" becomes "LevelComplete".
    // Lines of other back ends, such as those of adjust, are left out.
    Lines TakeNames()
    {
        Lines names;
        for (const std::string& line : TakeSent())
            if (line.starts_with("event ")) names.push_back(line.substr(line.find('_') + 1));
        return names;
    }
};

TEST_F(StatisticsTest, EachChannelHasItsBackEnds)
{
    const std::string name = "event 2_LevelComplete", body = R"( {"level_complete":"7"})";
    const std::pair<CHANNEL, Lines> cases[] = {
        {CHANNEL::ZQ_GOOGLEPLAY, {"adjust a60043" + body, "firebase level_complete", name}},
        {CHANNEL::ZQ_IOS, {"adjust i60043" + body, name}},
        {CHANNEL::ZQ_Android_CN, {name}},
    };
    for (const auto& [channel, sent] : cases)
    {
        ZQGameConfigManager::Instance().SetChannel(channel);
        StatisticsManager::SendEvent(Event::LevelComplete, {{"level_complete", "7"}});
        EXPECT_EQ(TakeSent(), sent);
    }
}

TEST_F(StatisticsTest, EachSourceOfRewardsHasItsName)
{
    using Source = Enum_QtrProConfig_ResSourceGet;
    // Walks the codes upward from InAppPurchase and ends at the first one without a member name,
    // so the check reaches as far as the codes are consecutive.
    for (auto code = static_cast<int>(Source::InAppPurchase); !MemberName(MembersOf(Source()), code).empty(); code++)
        EXPECT_NE(StatisticsManager::GetQtrResTypeString(Source{code}), "") << NameOf(Source{code});
}

TEST_F(StatisticsTest, OnceOnlyEventsStaySentAfterARestart)
{
    const auto sendAll = [&] {
        for (const CD19_Statistics& row : AddressableAssetManager::Instance().GetRows<CD19_Statistics>())
            StatisticsManager::Send(row.event_description);
    };
    sendAll();
    EXPECT_EQ(TakeNames().size(), 112u);
    Restart();
    // sendAll takes its events from the table rows, so these must be back before it runs again.
    LoadTables();
    sendAll();
    const Lines again = TakeSent();
    // An event of the other kind must still go out. Without this the loop below would also pass on
    // an empty list.
    EXPECT_EQ(std::ranges::count(again, "event 2_AdWatchCount"), 1);
    for (const std::string& line : again) EXPECT_FALSE(line.starts_with("event 1")) << line;
}

TEST_F(StatisticsTest, CountersRaiseTheirEventsAtTheThreshold)
{
    StatisticsTrigger::TriggerItemUse(49);
    // A negative use is ignored: 49 and then 1 make the 50 that raises the event. Had this been
    // subtracted, the count would end at 49.
    StatisticsTrigger::TriggerItemUse(-1);
    for (int wins = 0; wins < 7; wins++) StatisticsTrigger::OnWinStatistics();
    EXPECT_EQ(TakeNames(), Lines{});
    StatisticsTrigger::TriggerItemUse(1);
    StatisticsTrigger::OnWinStatistics();
    EXPECT_EQ(TakeNames(), (Lines{"UsedProps50User", "MainLevels8User"}));

    CurrencyEvents::Instance();
    // Earning 100 raises nothing. Spending 9 raises the first-spender event, and 11 more make 20,
    // which passes the thresholds of 10 and 20 in one step.
    for (const int diamonds : {100, -9, -11}) ZQEventDispatcher::DoEventAction(GameEvents::AddDiamond, diamonds);
    EXPECT_EQ(TakeNames(), (Lines{"DiamondSpendCount", "DiamondSpenderUser", "DiamondSpendCount", "SpentDiamonds10User",
                                  "SpentDiamonds20User"}));
}
} // namespace
