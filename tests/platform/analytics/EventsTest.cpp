/*
 * Checks the exact text in which analytics events reach the back ends, and which events are sent
 * at all. A QTRParam gathers the members in order, ToJsonString adds the defaults asked for, and
 * the senders pass the result on to the log that TakeSent reads. The expected lines are whole
 * strings, since order, digits and even a repeated key matter. The last tests cover the hook that
 * turns logged errors into events, including errors raised by analytics itself.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "map/progress/GUserMapData.h"
#include "platform/analytics/AnalyticsTest.h"
#include "player/rewards/CommomRewardData.h"
#include "player/stores/GUserData.h"
#include "player/stores/SGameLevelStats.h"

namespace
{
class EventsTest : public AnalyticsTest
{
protected:
    using Item = QTRParam::Item;
    // Where a new player stands. Senders that add the position add these members in this order.
    const std::string Position = R"("world_id":1,"kitchen_id":1,"level_id":1,"star":1,"model":1)";
    const std::string Context = R"("archive_id":"A","isdebug":"release",)" + Position;

    nlohmann::json TakeError()
    {
        const Lines sent = TakeSent();
        EXPECT_EQ(sent.size(), 1u);
        // The size of the literal includes its closing zero, 11 in all, which also skips the space
        // between the name and the JSON.
        return nlohmann::json::parse(sent.at(0).substr(std::size("error_info")))["error"];
    }
};

TEST_F(EventsTest, ValuesAreWrittenWithTheDigitsOfTheirType)
{
    // A float is written with up to 7 digits and a double with up to 15, so 4.99f turns into
    // 4.98999977111816 once it is widened. Large and tiny values take an exponent. An empty value
    // and NaN leave out the whole member, as JSON has no way to write NaN.
    const std::pair<QTRParam::Value, std::string> cases[] = {
        {4.99f, R"("v":4.99,)"},
        {5.0f, R"("v":5,)"},
        {12345678.0f, R"("v":1.234568E+07,)"},
        {0.00001, R"("v":1E-05,)"},
        {double{4.99f}, R"("v":4.98999977111816,)"},
        {std::int64_t{-5'000'000'000}, R"("v":-5000000000,)"},
        {"说 \"a\"\\\n", R"("v":"说 \"a\"\\\n",)"},
        {{}, ""},
        {std::nan(""), ""},
    };
    for (const auto& [value, member] : cases)
        EXPECT_EQ(QTRParam().AddParam("v", value).ToJsonString({}), "{" + member + R"("archive_id":"A"})");
}

TEST_F(EventsTest, AKeyKeepsItsPlaceAndKindAndResTypeMayStandTwice)
{
    QTRParam record;
    // The coin amount of 0 adds no member. SecondChance is refused below and leaves no trace
    // either.
    record.AddResouce(QTRParam::Type::Diamond, 5).AddParam("res_type", "own").AddResouce(QTRParam::Type::Coin, 0);
    EXPECT_TRUE(record.AddResouce_Item(Item::Candy, 2));
    EXPECT_FALSE(record.AddResouce_Item(Item::SecondChance, 1));
    // Setting "gem" again changes its value but not its place. The caller's "res_type" stays where
    // it was, and the list of resources follows at the end under the same key. A JSON parser would
    // keep just one of the two, so the text is compared.
    EXPECT_EQ(record.AddParam("gem", 7).ToJsonString({}),
              R"({"gem":7,"res_type":"own","candy":2,"archive_id":"A","res_type":"gem_candy"})");
}

TEST_F(EventsTest, OnTheMapTheCallersPositionStaysAndTheStarIsTheNextOne)
{
    GUserMapData::Instance().SetLatestLevel({2, 1, 14, 1});
    // The star is the one to play for next, the earned ones plus 1 but at most 3: 0 gives 1, while
    // 2 and 3 both give 3.
    for (const auto& [earned, star] : {std::pair{0, "1"}, {2, "3"}, {3, "3"}})
    {
        GUserMapData::Instance().SetLevelStarNum(2, 1, 14, earned);
        // The player's latest level is in kitchen 1, but the 7 given here must win over that
        // default.
        QTRParam record = QTRParam().AddParam("event_page", "vadtask").KitchenID(7);
        EXPECT_EQ(record.ToJsonString({.addDefaultValue = true, .addAdsType = true}),
                  R"({"event_page":"vadtask","kitchen_id":7,"archive_id":"A","world_id":2,"level_id":14,"star":)" +
                      std::string(star) + R"(,"model":1,"ads_type":"video"})");
    }
    // Adding 1 to this number before limiting it would overflow.
    Replace(AnalyticsHooks::latestLevel, [] { return AnalyticsHooks::MapPosition{.stars = INT_MAX}; });
    EXPECT_NE(QTRParam().ToJsonString({.addDefaultValue = true}).find(R"("star":3)"), std::string::npos)
        << "a damaged save can hold any number";
}

TEST_F(EventsTest, ABundleIsSentWithWhatThePlayerOwns)
{
    GUserData& user = GUserData::Instance();
    user.SetConfigValueIntP1(GUserData::Key::S_Diamond, 30);
    user.SetConfigValueIntP2(GUserData::Key::S_Coin, 1, 400);
    user.AddItemCount(Item::ThirtySeconds, 2);
    // In seconds: 179 are 2 whole minutes, the current_energy expected below, and the 600 added
    // later are reported as 10 minutes.
    user.AddIthewTime(179);
    const CommomRewardData bundle{.diamond = 5, .PropsDictionary = {{Item::MagicHat, 1}, {Item::ThreeCustomers, 3}}};
    // The 4 goes out as "model" in place of the default 1. The bundle's MagicHat appears neither
    // as a member nor in "res_type".
    Events::SendEvent_ResourceGet(QTRParam::Get::Wheel, bundle, 4);
    EXPECT_EQ(TakeSent(),
              Lines{R"(resget {"res_source":"get_wheel","gem":5,"customers3":3,"model":4,"current_energy":2,)"
                    R"("archive_id":"A","isdebug":"release","world_id":1,"kitchen_id":1,"level_id":1,"star":1,)"
                    R"("current_gem":30,"current_coin":400,"current_ultracooker":0,"current_doubleprofit":0,)"
                    R"("current_instantcook":0,"current_autoserving":0,"current_cake":0,"current_magicwand":0,)"
                    R"("current_candy":0,"current_secondchance":0,"current_3customers":0,"current_30seconds":2,)"
                    R"("current_coupon":0,"res_type":"gem_customers3"})"});

    user.AddIthewTime(600, true);
    EXPECT_EQ(TakeSent(), Lines{R"(life_error_info {"error":"用户购买无限体力:10分钟",)" + Context + "}"});
    Events::SendEvent_ResourceUse({});
    EXPECT_TRUE(TakeSent().at(0).starts_with(R"(resuse {"current_energy":999,)"));
}

TEST_F(EventsTest, EachSenderHasItsOwnDefaults)
{
    Events::SendEvent_LevelEnter(); // no level runs
    Events::SendEvent_LevelResult(Events::LevelResult::Quit);
    Events::SendUserLogoutEvent();
    Events::SendEvent_ATT("shop", "show");
    Events::SendEvent_InterstitialAd("net");
    Events::SendUserEvent(Events::QTR_USER_EVENT::USER_ADD, QTRParam().AddParam("total_ad_cnt", 1));
    // Six calls give four lines, as the two level events send nothing without a level. The logout
    // has the position but no "isdebug", the ad has the full context, and the other two carry just
    // the archive id.
    EXPECT_EQ(TakeSent(),
              (Lines{R"(loginout {"archive_id":"A",)" + Position + "}", R"(ios_att {"shop":"show","archive_id":"A"})",
                     R"(screcreen {"ads_platform":"net",)" + Context + "}",
                     R"(user-add {"total_ad_cnt":1,"archive_id":"A"})"}));
}

TEST_F(EventsTest, AStreakNamesItsRewardOnlyForTheWinThatEarnsIt)
{
    Replace(AnalyticsHooks::availableStreakAward, [] { return AnalyticsHooks::StreakAward{2, 4, "cake"}; });
    // The streak stands at 3, one short of the award's level 4. The next win reaches it and names
    // the cake; a loss doesn't.
    SGameLevelStats::Instance().Set(SGameLevelStats::Stat::CakeStreakStage, 3);
    SGameLevelStats::Instance().Set(SGameLevelStats::Stat::CakeStreakCount, 3);
    Events::SendEvent_LevelEnterWinningstreak(Events::StreakMoment::Loss);
    Events::SendEvent_LevelEnterWinningstreak(Events::StreakMoment::Win);
    // The event count goes out as text and rises with each event, "1" and then "2", while
    // "stage_level" is a number.
    const std::string start = R"(enter_winningstreak {"stage":2,"level_event_count":)";
    EXPECT_EQ(TakeSent(), (Lines{start + R"("1","stage_level":4,)" + Context + "}",
                                 start + R"("2","stage_level":4,"stage_reward":"cake",)" + Context + "}"}));
}

TEST_F(EventsTest, EachErrorIsReportedOnceAndWarningsNever)
{
    ZQDebug::LogError("before the hook");
    Events::InitErrorMessageEvent();
    // A text counts as seen even when it came as a warning, so the same words logged as an error
    // next aren't reported. With the three equal faults after it, a single report remains, which
    // TakeError checks.
    ZQDebug::LogWarning("first a warning");
    ZQDebug::LogError("first a warning");
    for (int i = 0; i < 3; i++) ZQDebug::LogError("a \"fault\"");
    const nlohmann::json error = TakeError();
    EXPECT_EQ(error["et"], "Error");
    EXPECT_EQ(error["msg"], "a \"fault\"");
    EXPECT_TRUE(error["st"].get<std::string>().starts_with("0x"));
    // "param" is JSON kept as a string within the error, so it is compared as text.
    EXPECT_EQ(error["param"], "{" + Context + "}");
}

TEST_F(EventsTest, AnErrorReportHoldsNoAccountIdOrIdentityNumber)
{
    Bridge().bindChannelAccount({});
    Run(1);
    // Drops the events that binding the account has sent, as TakeError expects exactly one line.
    TakeSent();
    Events::InitErrorMessageEvent();
    // The account id and the run of 17 digits are hidden, the X after them stays, and the six
    // digits of the row number are short enough to remain readable.
    ZQDebug::LogError("row 109101: " + Bridge().GetNerixBid() + ", 11010519491231002X");
    EXPECT_EQ(TakeError()["msg"], "row 109101: (hidden), (hidden)X");
}

TEST_F(EventsTest, FailuresOfAnalyticsAreNeitherThrownNorReported)
{
    Events::InitErrorMessageEvent();
    int calls = 0;
    // This runs while a report gathers its position. The return type has to be written out, since
    // a body that only throws would be taken to return void.
    Replace(AnalyticsHooks::latestLevel, [&]() -> AnalyticsHooks::MapPosition {
        ZQDebug::LogError("nested " + std::to_string(++calls));
        throw std::runtime_error("broken");
    });
    ZQDebug::LogError("fault");
    // "nested 1" is logged but starts no report of its own; otherwise the hook would run again and
    // log "nested 2".
    EXPECT_EQ(TakeErrors(), (Lines{"fault", "nested 1"}));
    Events::SendUserLogoutEvent();
    // A sender called directly catches the exception too and logs it after the nested error, hence
    // the look at the last line.
    EXPECT_EQ(TakeErrors().back(), "QTR上报出错！Exception:broken");
    EXPECT_EQ(TakeSent(), Lines{});
}
} // namespace
