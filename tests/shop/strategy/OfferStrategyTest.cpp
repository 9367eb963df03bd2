/*
 * Checks which offers ZQGiftManagerSDK proposes at a given time and how its record of payments, a
 * JSON file, steers that choice. The fixture starts the singleton with a small table of offers; a
 * test may write the record first and call Start again to have it read, then pay and ask for
 * offers at times counted from Monday. The last test leaves the offers aside and runs the
 * blacklist query against a local HTTP server.
 */
#include "HttpServer.h"
#include "engine/system/Settings.h"
#include "player/PlayerTest.h"
#include "shop/strategy/ZQBlacklistQuery.h"
#include "shop/strategy/ZQGiftManagerSDK.h"

using namespace std::chrono_literals;

namespace
{
using OfferType = Enum_ZQGiftConfig_t;
// The records written as text below spell this moment as 2026-01-05 10:00:00, so the two must
// change together.
constexpr DateTime Monday{2026, 1, 5, 10};
constexpr std::chrono::days OneDay(1);

// A limited offer's id starts with its tier.
class OfferStrategyTest : public PlayerTest
{
protected:
    OfferStrategyTest() { Start(); }
    // Runs Init again on the same singleton, which works like a restart of the game: what is on
    // file is read, not cleared.
    void Start(DateTime date = Monday)
    {
        strategy.Init(R"({"data":[
            {"id":10,"t":20,"l":1,"cd1":2,"cd2":3}, {"id":20,"t":20,"l":2,"cd1":2,"cd2":3,"cd3":2},
            {"id":30,"t":20,"l":3,"lv":"1-3-10","cd1":2,"cd2":3}, {"id":31,"t":20,"l":3,"lv":"2-1","m_WorldId":2,"m_KitchenId":1,"m_levelId":1,"cd1":2,"cd2":3},
            {"id":40,"t":20,"l":4,"cd1":2,"cd2":3}, {"id":1,"t":1,"cd1":72},
            {"id":7,"t":10}, {"id":5,"t":10}, {"id":9,"t":10,"a":1}, {"id":6,"t":10,"lv":"3-1-1"}]})",
                      date, ZQGiftManagerSDK::Decisions::Silent, File());
    }
    static std::string File() { return ZQGameUserData::gamePersistentDataPath() + "/__pr.jdb"; }
    // Joins the ids in the order of the list, or gives an empty text if there are none. Asking can
    // itself start an offer's time, so the order of calls matters.
    std::string Offers(TimeSpan later, OfferType type = OfferType::LimitedTimeOffer)
    {
        std::string ids;
        for (const DGift& gift : strategy.GetActiveGiftConfigList(progress, Monday + later, type))
            ids += (ids.empty() ? "" : " ") + std::to_string(gift.id);
        return ids;
    }

    LevelPlace progress{1, 3, 10};
    ZQGiftManagerSDK& strategy = ZQGiftManagerSDK::Instance();
};
} // namespace

TEST_F(OfferStrategyTest, OffersTakeTurnsAndGetCheaperEachWeek)
{
    // One level short of the "1-3-10" that offer 30 asks for.
    progress = {1, 3, 9};
    EXPECT_EQ(Offers(0h), "");
    progress = {1, 5, 1};
    // With a cd1 of 2, offer 30 is still there at exactly 2h and gone a second later. These
    // questions follow one another without a new Start.
    const std::pair<TimeSpan, const char*> alone[] = {{0h, "30"}, {2h, "30"}, {2h + 1s, ""}, {5h, ""}, {6h, "30"}};
    for (const auto& [later, id] : alone) EXPECT_EQ(Offers(later), id) << later / 1s;

    progress = {2, 1, 1};
    // Place 2-1 unlocks offer 31 beside 30, so the two of tier 3 alternate. After a week tier 4
    // follows, and it stays at 40 because the table has no tier beyond.
    const std::pair<TimeSpan, const char*> two[] = {
        {12h, "31"}, {18h, "30"}, {7 * OneDay, "31"}, {8 * OneDay, "40"}, {30 * OneDay, "40"}};
    for (const auto& [later, id] : two)
    {
        Start();
        EXPECT_EQ(Offers(later), id) << later / 1h;
    }
}

TEST_F(OfferStrategyTest, WhatAWrongClockHasRecordedHoldsNothingUp)
{
    // These dates lie eight months after Monday, so they block the offers until ForgetWrongClock
    // drops them; the payment of 499 must then be gone too.
    Files::Write(File(), R"({"pdata":[{"amount":499,"datetime":"2026-09-05 10:00:00"}],
        "giftstates":[{"giftid":30,"datetime":"2026-09-05 10:00:00"}], "gift20buydate":"2026-09-05 10:00:00"})");
    Start();
    EXPECT_EQ(Offers(1h), "");
    strategy.ForgetWrongClock();
    EXPECT_EQ(Offers(1h), "30");
    EXPECT_EQ(strategy.GetRecordHelper(Monday).GetLast7DayPayAmount(Monday + 8 * OneDay), 0);
}

TEST_F(OfferStrategyTest, PayingRatesTheTierAtOnce)
{
    // The first column is the tier on record; "{0}0" makes its offer's id, 3 giving 30. From there
    // 999 cents lead to tier 1, 499 to tier 2, and 99 change nothing.
    const struct
    {
        int tier, cents;
        const char* offer;
    } cases[] = {{3, 999, "10"}, {3, 499, "20"}, {4, 499, "20"}, {4, 99, "20"}, {3, 99, "30"}, {1, 99, "10"}};
    for (const auto& [tier, cents, offer] : cases)
    {
        Files::Write(File(), Format(R"({{"gift20lv":{0},"gift20id":{0}0,"gift20date":"2026-01-05 10:00:00"}})", tier));
        Start();
        strategy.PaySuccess(progress, cents, 0, Monday);
        EXPECT_EQ(Offers(1h), offer) << tier << " " << cents;
    }
}

TEST_F(OfferStrategyTest, BuyingTheOfferPausesAllAndSparesThatOne)
{
    // Asked for its effect: offer 30 is running when it gets bought.
    Offers(0h);
    strategy.PaySuccess(progress, 499, 30, Monday);
    EXPECT_EQ(Offers(12h - 1s), "");
    EXPECT_EQ(Offers(13h), "20");
    // The purchase at 13h starts another pause, which is over by 26h. Tier 2 has no offer but 20,
    // so 30 from the tier below fills in.
    strategy.PaySuccess(progress, 99, 20, Monday + 13h);
    EXPECT_EQ(Offers(26h), "30") << "the only one of tier 2 was just bought";
}

TEST_F(OfferStrategyTest, StarterAndRemoveAdsOffersCountFromTheFirstQuestion)
{
    // Offer 9, marked "a":1, stays in front while 5 gives way to 7 for good. Offer 6 is missing
    // because it asks for place 3-1-1.
    EXPECT_EQ(Offers(1h, OfferType::RemoveAdsPack), "9 5");
    EXPECT_EQ(Offers(15h, OfferType::RemoveAdsPack), "9 7");
    EXPECT_EQ(Offers(9 * OneDay, OfferType::RemoveAdsPack), "9 7");
    Offers(1h, OfferType::StarterPack);
    Start();
    // The first question came at 1h and cd1 is 72, hence 73h. Neither the restart nor the late
    // question may move that end.
    EXPECT_EQ(strategy.GetActiveGiftConfigList(progress, Monday + 99h, OfferType::StarterPack).at(0).exp, Monday + 73h);
}

TEST_F(OfferStrategyTest, TheRecordKeepsItsFormatAndWhatCanBeRead)
{
    EXPECT_EQ(Files::Read(File()), "{}");
    // Just the last payment survives: the first is a year old, the second has no readable date,
    // and 3 is no payment at all. The unreadable tier becomes 0, while the text in gift20nextdate
    // is carried over as it is.
    Files::Write(File(), R"({"pdata":[{"amount":1,"datetime":"2025-01-04 10:00:00"}, {"amount":2,"datetime":"soon"}, 3,
        {"amount":199,"datetime":"2025-12-29 10:00:00","giftid":8}], "gift20lv":"x", "gift20nextdate":"kept"})");
    Start();
    strategy.PaySuccess(progress, 99, 0, Monday);
    EXPECT_EQ(
        Files::Read(File()),
        R"({"pdata":[{"amount":199,"datetime":"2025-12-29 10:00:00","giftid":8},{"amount":99,"datetime":"2026-01-05 10:00:00","giftid":0}],)"
        R"("giftstates":[],"adday":"","gift20lv":0,"gift20id":0,"gift20date":"","gift20buydate":"","gift20nextdate":"kept","gift20needupdate":true})");
    // The payment of 199 is exactly seven days old and still counts, 199 + 99 = 298; one second
    // later it drops out.
    EXPECT_EQ(strategy.GetRecordHelper(Monday).GetLast7DayPayAmount(Monday), 298);
    EXPECT_EQ(strategy.GetRecordHelper(Monday).GetLast7DayPayAmount(Monday + 1s), 99);
}

TEST_F(OfferStrategyTest, ARestoredRecordIsNotOverwritten)
{
    strategy.PaySuccess(progress, 99, 0, Monday);
    ZQGameUserData::ReplaceCurrentDataFile(
        [] { return Files::Write(File(), R"({"pdata":[{"amount":500,"datetime":"2026-01-04 10:00:00"}]})"); });
    // This payment must join the restored 500 and make 501. Had the manager kept its own data in
    // memory, its 99 would come back and give 100.
    strategy.PaySuccess(progress, 1, 0, Monday);
    Start();
    EXPECT_EQ(strategy.GetRecordHelper(Monday).GetLast7DayPayAmount(Monday), 501);
}

TEST_F(OfferStrategyTest, TheBlacklistIsAskedAndOnlyAClearYesCounts)
{
    using namespace ZQBlacklistQuery;
    const struct
    {
        int status;
        const char* body;
        Status result;
    } cases[] = {{200, R"({"rd":{"status":1},"more":0})", StatusBlacklisted},
                 {200, R"({"rd":{"status":2}})", StatusNormal},
                 {200, R"({"rd":{"status":4294967297}})", StatusNormal}, // 1 and 32 bits more
                 {200, "{}", StatusRespErr},
                 {200, "<html>", StatusRespErr},
                 {200, "", StatusRespErr},
                 {500, R"({"rd":{"status":1}})", StatusNetErr}};
    for (const auto& [status, body, result] : cases)
    {
        // Declared outside the block so that it outlives the server whose handler writes to it.
        std::string request;
        {
            const HttpServer server(
                [&](const std::string& received) { return request = received, HttpServer::Reply{status, body}; });
            Settings::SetText(ApiHostKey, server.Url(""));
            Task<Status> query = CheckBlacklist("cook42");
            ASSERT_TRUE(PollUntil([&] { return query.IsOver(); }));
            EXPECT_EQ(query.await_resume(), result) << body;
        }
        EXPECT_TRUE(request.starts_with("POST /paycheck/check ") && request.ends_with(R"({"did":"cook42"})"))
            << request;
    }
    Settings::Delete(ApiHostKey);
    // Without an id the query is over at once, so nothing has to be polled.
    EXPECT_EQ(CheckBlacklist("").await_resume(), StatusNormal);
    for (const std::string& line : logged) EXPECT_EQ(line.find("cook42"), std::string::npos);
}
