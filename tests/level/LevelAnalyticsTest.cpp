/*
 * Compares the analytics events that a level sends with their expected JSON text. A test writes a
 * level row, opens the level, triggers something and calls TakeSent, which returns what the
 * PelmarSDK log has gained since the previous call. The expectations are therefore consecutive
 * slices of one log, and their order matters.
 */
#include "level/CookingTest.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "services/PelmarSDK.h"

namespace
{
class LevelAnalyticsTest : public CookingTest
{
protected:
    LevelAnalyticsTest() { ZQBaseSDKManager::Instance(); }

    // The new events, each without the members that all of them end with.
    Story TakeSent()
    {
        Story sent;
        const auto log = libmediation::PelmarSDK::Instance().ReadLog();
        // The exchange yields the old count as the start of the slice and stores the new one in
        // the same step, so no event is returned twice.
        for (const auto& [event, body] : std::span(log).subspan(std::exchange(m_taken, log.size())))
            sent.push_back(event + " " + body.substr(0, body.find(R"(,"current_energy")")));
        return sent;
    }

    // Left open after its last comma, so that a test can append further members. TakeSent cuts off
    // the end of the body, hence the expected texts have no closing brace.
    const std::string Place = R"({"model":1,"world_id":9,"kitchen_id":1,"level_id":2,"star":1,)";

private:
    std::size_t m_taken = 0;
};

TEST_F(LevelAnalyticsTest, ARunIsReportedFromItsStartToItsResult)
{
    WriteRows("CF2_1", R"({"id":21,"lv":2,"s":1,"h1":1,"h1a":1,"h2":1,"m":100002,"m1":60,"t":100102,"t1":8,"lc":6})");
    Open({}, 2);
    const std::string goal = R"("level_type":"点赞","like_target":8,)", limit = R"("limited":"烧焦_扔垃圾桶")";
    EXPECT_EQ(TakeSent(), Story{"levelenter " + Place + R"("level_d":"正常","level_tag":"time60",)" + goal + limit});

    // One call sends three events in this order: 12 gems are spent, the item is received, and the
    // item is used up.
    level.FightData()->OnUseItemTryagain(false, 12);
    EXPECT_EQ(TakeSent(),
              (Story{"resuse " + Place + R"("res_type":"gem","res_source":"use_gem_fail","gem":12)",
                     "resget " + Place + R"("res_source":"get_gem","seconds30":1,"res_type":"seconds30")",
                     "resuse " + Place + R"("res_source":"use_props_fail","seconds30":1,"res_type":"seconds30")"}));

    const float before = level.FightDuration();
    Run(2.25);
    EXPECT_NEAR(level.FightDuration() - before, 2.25, 0.01);
    // Read before the result is sent and cut to whole seconds, as the event reports it.
    const int seconds = static_cast<int>(level.FightDuration());
    level.ConditionTriggered = true;
    QTRPro_SGameEvent::SendEvent_LevelResult(QTRPro_SGameEvent::LevelResult::Quit);
    EXPECT_EQ(TakeSent(), Story{"levelresult " + Place + R"("level_d":"正常","level_tag":"28",)" + goal +
                                R"("like_get":0,)" + limit + R"(,"is_limited":"是","level_time_used":)" +
                                std::to_string(seconds) + R"(,"level_result":"revive_quit")"});
}

TEST_F(LevelAnalyticsTest, ASecondChanceIsReported)
{
    WriteRows("CF2_1", R"({"id":21,"lv":2,"s":1,"h1":1,"h1a":1,"h2":1,"m":100002,"m1":60,"t":100102,"t1":8,"lc":3})");
    // Stands in for the offer to the player: it accepts at once by way of an ad, at a price of 0.
    Replace(LevelHooks::conditionOffers, [](BrokenCondition broken) -> Task<bool> {
        broken.useItem(/*watchAd=*/true, 0);
        co_return true;
    });
    Open({}, 2);
    // Discards the event of entering the level, so that the next call returns just the second
    // chance.
    TakeSent();
    level.OnTriggerCondition_Trash(*Slot(30).GetFood());
    const std::string chance = R"("secondchance":1,"res_type":"secondchance")";
    EXPECT_EQ(TakeSent(), (Story{"resget " + Place + R"("res_source":"get_vad","event_page":"vadcontinue",)" + chance,
                                 "resuse " + Place + R"("res_source":"use_props_secondchance",)" + chance}));
}

TEST_F(LevelAnalyticsTest, TheRunningLevelReplacesTheCallersPosition)
{
    Open({.type = LevelType::Pink}, 2);
    // The caller's star 2 and world 3 come out as 5 and 9, the values of the level that is
    // running.
    const std::string body = QTRParam().Star(2).WorldID(3).ToJsonString({.addDefaultValue = true});
    EXPECT_TRUE(body.starts_with(R"({"star":5,"world_id":9,)")) << body;
}
} // namespace
