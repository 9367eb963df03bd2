/*
 * Plays the age rules against a local HTTP server whose time and verdict each test sets. The
 * fixture gives every test an empty player folder and sets the device's clock apart from the
 * server's, so a test can tell which of the two decides. Messages from the rules collect in a
 * vector while frames are run until the awaited one arrives. The last test comes from the shop's
 * side and checks that purchases add to the same stored record.
 */
#include "SceneTest.h"
#include "asleep/age/AgeServer.h"
#include "shop/purchases/PurchaseTest.h"

#include "engine/base/Folders.h"
#include "engine/system/Files.h"
#include "engine/system/Settings.h"

#include <filesystem>

namespace
{
class AgeRulesTest : public SceneTest
{
protected:
    AgeRulesTest()
    {
        // A record left in this folder would make a test begin with a player who is already
        // verified.
        Files::Remove(m_folder);
        Files::MakeFolder(m_folder);
        Folders::SetPlayer(m_folder);
        Settings::Open(m_folder);
        // The server sends milliseconds since 1970. Without an offset they give the same wall time
        // as the local clock.
        Clock::SetSecondsAheadOfUtc(0);
        Clock::SetLocalTime(SaturdayEvening);
        server.SetTime(SaturdayEvening);
    }
    ~AgeRulesTest() override { Files::Remove(m_folder); }

    ZQAgeSDK& Start(const std::string& appId = "id")
    {
        return ZQAgeSDK::Instance().Init(
            [this](EventMessage message) { messages.push_back(static_cast<int>(message)); }, {.AppId = appId});
    }
    void RunUntil(const std::function<bool()>& isDone)
    {
        // Replies come from another thread while the rules advance by frames, so each poll draws a
        // frame first and only then asks whether it is done.
        PollUntil([&] { return scene.Frame(1.0 / 60), isDone(); });
    }
    std::pair<int, int> Submit(const std::string& id)
    {
        std::pair<int, int> result;
        ZQAgeSDK::Instance().SubmitUserID(
            "王小明", id, [&](EventMessage message, int code) { result = {static_cast<int>(message), code}; });
        // The first number stays 0 until the callback has come, which works because the messages
        // awaited here are 6, 7 and 8.
        RunUntil([&] { return result.first != 0; });
        return result;
    }

    static constexpr DateTime SaturdayEvening{2026, 3, 14, 20, 30};
    AgeServer server;
    std::vector<int> messages;
    const std::string m_folder = testing::TempDir() + "age";
    const std::string file = m_folder + "/zqagesdk_ud.json";
};
} // namespace

TEST_F(AgeRulesTest, ReadsIdentityNumbers)
{
    // One day before the leap day's sixteenth birthday, so that age is still 15. It is also the
    // birth date of the youngest valid card below.
    Clock::SetLocalTime({2024, 2, 28, 12});
    struct Case
    {
        std::string number;
        bool isValid;
        int age;
    };
    const std::string leapDay = CardNumber("20080229");
    // Replaces the check digit by 1, or by 2 if it is 1 already, so it is wrong whatever was
    // calculated.
    const std::string wrongCheck = leapDay.substr(0, 17) + (leapDay.back() == '1' ? '2' : '1');
    // Validity and age are separate answers. A wrong check digit still leaves an age of 15, and a
    // birth in 1900 gives 124 though the card is refused. A birth date of tomorrow, an impossible
    // one, a number one digit short and a letter among the digits all give 0.
    const Case cases[] = {{leapDay, true, 15},
                          {wrongCheck, false, 15},
                          {CardNumber("20240228"), true, 0},
                          {CardNumber("20240229"), false, 0},
                          {CardNumber("19000101"), false, 124},
                          {CardNumber("20080230"), false, 0},
                          {leapDay.substr(1), false, 0},
                          {"1101012008O229123X", false, 0},
                          {"", false, 0}};
    for (const auto& [number, isValid, age] : cases)
    {
        ZQIDCard card;
        card.SetCardId(number);
        EXPECT_EQ(card.Validate(), isValid) << number;
        EXPECT_EQ(card.GetAge(), age) << number;
    }
    ZQIDCard card;
    card.CheckIDCardRule("11010519491231002x"); // the standard's own example
    EXPECT_TRUE(card.Validate());
    // The seventeenth digit, 2, is even, which marks a woman, and the leading 11 stands for
    // Beijing.
    EXPECT_TRUE(card.IsFemale());
    EXPECT_EQ(card.getAddressCode(), "北京");
}

TEST_F(AgeRulesTest, AMinorPlaysOnWeekendEvenings)
{
    struct Case
    {
        DateTime now;
        std::int64_t secondsLeft;
        DateTime next;
    };
    const DateTime friday(2026, 3, 13, 20);
    // Play is allowed from eight to nine on Friday, Saturday and Sunday. Half past eight leaves 30
    // * 60 = 1800 seconds, and the next time to play is then the present moment itself. After nine
    // on Saturday it is Sunday at eight, after nine on Sunday the following Friday.
    const Case cases[] = {{{2026, 3, 12, 20, 30}, 0, friday},
                          {{2026, 3, 13, 19, 59}, 0, friday},
                          {{2026, 3, 14, 20, 30}, 1800, {2026, 3, 14, 20, 30}},
                          {{2026, 3, 14, 21}, 0, {2026, 3, 15, 20}},
                          {{2026, 3, 15, 21, 0, 1}, 0, {2026, 3, 20, 20}}};
    for (const auto& [now, secondsLeft, next] : cases)
    {
        EXPECT_EQ(ZQAgeSDK::GetPlayedLastSeconds18(now), secondsLeft) << now.ToText("MM-dd HH:mm");
        EXPECT_EQ(ZQAgeSDK::GetNextPlayTime18(now), next) << now.ToText("MM-dd HH:mm");
    }
    // The same moment has no seconds left in the table above, so the two functions differ at nine
    // sharp.
    EXPECT_TRUE(ZQAgeSDK::BetweenPM20To21({2026, 3, 14, 21})) << "the last second counts";
}

TEST_F(AgeRulesTest, VerifiesAPlayerAndRemembersThem)
{
    ZQAgeSDK& rules = Start();
    RunUntil([&] { return !messages.empty(); });
    EXPECT_EQ(messages, std::vector{2}) << "nobody is verified yet";

    const int Failed = 6, Succeeded = 7, NetworkError = 8;
    // Paid before anyone is verified. The amount has to outlast the three failures and the success
    // below.
    rules.Pay(300);
    server.status = 2001;
    EXPECT_EQ(Submit(CardNumber("20110101")), std::pair(Failed, 2001));
    // An unreadable body reports -1 and an HTTP error -4. Both count as network errors, whereas a
    // refusal passes on the service's own number.
    server.status = AgeServer::Nonsense;
    EXPECT_EQ(Submit(CardNumber("20110101")), std::pair(NetworkError, -1));
    server.status = AgeServer::Error;
    EXPECT_EQ(Submit(CardNumber("20110101")), std::pair(NetworkError, -4));
    EXPECT_EQ(rules.GetUserState(), AgeState::Unverified);
    server.status = 3;
    EXPECT_EQ(Submit(CardNumber("20110101")), std::pair(Succeeded, 3));
    // Born on 1 January 2011, the player is 15 in March 2026.
    EXPECT_EQ(rules.GetUserState(), AgeState::Age8To16);
    EXPECT_TRUE(rules.CheckPlayedTime());
    EXPECT_EQ(rules.GetCurrentMonthPayAmount(), 300) << "a failed attempt doesn't forget what was paid";

    using std::filesystem::perms;
    // The record holds the player's identity, so only the file's owner may read or write it.
    EXPECT_EQ(std::filesystem::status(file).permissions(), perms::owner_read | perms::owner_write);
    // Ends the running rules, so that the next start has to learn about the player from the file.
    rules.GetNode().DestroyNow();
    messages.clear();
    // Only the server's time moves past nine. The device's clock was set to half past eight, so
    // message 5 shows that the server's time counts.
    server.SetTime({2026, 3, 14, 21, 30});
    Start();
    RunUntil([&] { return !messages.empty(); });
    ASSERT_FALSE(messages.empty());
    EXPECT_EQ(messages[0], 5) << "the evening is over";

    ZQAgeSDK::EraseData();
    EXPECT_FALSE(Files::Exists(file));
}

TEST_F(AgeRulesTest, LimitsWhatMinorsPay)
{
    struct Case
    {
        std::string birthDate;
        int paid, next, left;
    };
    // At 15 the limits are 5000 at a time and 20000 a month, at 17 they are 10000 and 40000, and
    // at 6 nothing may be paid. What is left of the month also caps the next payment: 20000 -
    // 18000 leaves 2000. For an adult -1 means no limit.
    const Case cases[] = {{"20110101", 0, 5000, 20000},  {"20110101", 18000, 2000, 2000}, {"20110101", 21000, 0, 0},
                          {"20090101", 0, 10000, 40000}, {"20090101", 35000, 5000, 5000}, {"20200101", 0, 0, 0},
                          {"19900101", 500000, -1, 0}};
    for (const auto& [birthDate, paid, next, left] : cases)
    {
        // Payments add up in the record, so the amount of the previous case has to go first.
        ZQAgeSDK::EraseData();
        ZQAgeSDK& rules = Start();
        Submit(CardNumber(birthDate));
        rules.Pay(paid);
        EXPECT_EQ(rules.GetNextCanPayAmount(), next) << birthDate << " " << paid;
        EXPECT_EQ(rules.GetCurrentMonthLeftOverPayAmount(), left) << birthDate << " " << paid;
    }
}

TEST_F(AgeRulesTest, WithoutRealNamesTheGameSaysHowOldThePlayerIs)
{
    ZQAgeSDK& rules = ZQAgeSDK::Instance().Init({}, {.EnableRealName = false});
    EXPECT_TRUE(rules.IsValidate());
    struct Case
    {
        int age;
        AgeState state;
        bool mayPay, mayPlay;
    };
    Clock::SetLocalTime({2026, 3, 12, 20, 30}); // a Thursday
    // Age 0 counts as unknown and allows nothing. On a Thursday a player of 17 may pay but not
    // play, and a child of 7 is refused even an amount of 0.
    const Case cases[] = {{0, AgeState::Unverified, false, false},
                          {7, AgeState::Under8, false, false},
                          {17, AgeState::Age16To18, true, false},
                          {18, AgeState::Adult, true, true}};
    for (const auto& [age, state, mayPay, mayPlay] : cases)
    {
        rules.SetUserAge(age);
        EXPECT_EQ(rules.GetUserState(), state) << age;
        EXPECT_EQ(rules.CanPayAmount(0), mayPay) << age;
        EXPECT_EQ(rules.CheckPlayedTime(), mayPlay) << age;
    }
}

TEST_F(AgeRulesTest, APaymentCountsForItsMonth)
{
    server.SetTime(AgeServer::Down);
    Clock::SetLocalTime({2026, 3, 31, 23});
    // Nothing has called Init yet. A payment must be recorded all the same.
    ZQAgeSDK::Instance().Pay(100);
    Clock::SetLocalTime({2026, 4, 1, 1});
    ZQAgeSDK::Instance().Pay(50);
    // Two hours later a new month has begun, so the total is 50 and not 150.
    EXPECT_EQ(ZQAgeSDKData::Load(ZQAgeSDK::DATA_KEY)->payamount, 50);

    PollUntil([&] { return scene.Frame(0.25), Clock::Now() > 60; });
    EXPECT_EQ(server.requests, 1) << "while the rules sleep, only the first payment asks for the time";
    ZQAgeSDK::Instance().GetNode().DestroyNow();

    server.SetTime({2026, 4, 2, 9});
    ZQAgeSDK& rules = Start();
    // Verifying must not reset what was paid earlier in April.
    Submit(CardNumber("20110101"));
    EXPECT_EQ(rules.GetCurrentMonthPayAmount(), 50);
}

TEST_F(AgeRulesTest, GivesUpOnTheTimeAfterFiveRetries)
{
    ASSERT_EQ(Start().GetUserStateInt(), ZQAgeSDK::UserState::Unverified);
    // With a verified player on record, the second start sends no message 2 among those about the
    // time.
    Submit(CardNumber("20110101"));
    ZQAgeSDK::Instance().GetNode().DestroyNow();
    server.SetTime(AgeServer::Down);
    messages.clear();
    Start(/*appId=*/"");
    PollUntil([&] { return scene.Frame(0.25), !messages.empty() && messages.back() == 10; });
    messages.resize(std::min<std::size_t>(messages.size(), 6)); // later checks say so again
    EXPECT_EQ(messages, (std::vector{9, 9, 9, 9, 9, 10}));
}

using PayTotalTest = PurchaseTest;
TEST_F(PayTotalTest, CountsOnlyWhatIsPaidFor)
{
    // Before the first purchase there may be no record, which counts as 0.
    const auto total = [] { return ZQAgeSDKData::Load(ZQAgeSDK::DATA_KEY).value_or(ZQAgeSDKData()).payamount; };
    Buy("heap");
    EXPECT_EQ(total(), 99);
    Buy("starter");
    EXPECT_EQ(total(), 99 + 499);

    // A restored product and one from a code are handed over without payment, so neither may raise
    // the total.
    ReceiveRestore("gift");
    ZQIAPManager::Instance().ProcessProductObtain("heap", {.isCDKey = true});
    // Shows that the restore did go through, or an unchanged total would prove nothing.
    EXPECT_TRUE(Product("gift").IsPurchased());
    EXPECT_EQ(total(), 99 + 499);
}
