/*
 * Checks how the game's time is made from the server's answers and the device clock. An accepted
 * answer sets a time that runs on by itself; a long pause or an unreadable answer ends its
 * validity, and the device clock takes over until a new request succeeds. The tests choose how the
 * time service answers, move time with Run and Pause, and compare the text of Time, which marks a
 * clock that isn't valid.
 */
#include "PhoneTest.h"

#include "framework/time/ZQTimeSystem.h"

using Phone::Answers;
using Phone::Service;

namespace
{
class NetworkTimeTest : public PhoneTest
{
protected:
    static std::string Time()
    {
        return ZQTimeSystem::GetCurrentDateTime().ToText("yyyy-MM-dd HH:mm:ss") +
               (ZQTimeSystem::IsNetworkTimeValid() ? "" : " on the device clock");
    }
    // Counts the requests since the last call by the errors that their failed answers logged.
    std::size_t RequestCount()
    {
        const Lines errors = TakeErrors();
        EXPECT_EQ(errors, Lines(errors.size(), "HandleTimeResult TimeLengthError: timeStamp get 0"));
        return errors.size();
    }
};
} // namespace

TEST_F(NetworkTimeTest, OnlyAWellFormedAnswerIsApplied)
{
    const std::string refused = "HandleTimeResult TimeLengthError: time parse error time length error: ";
    constexpr const char* Before = "2020-02-03 04:05:06";
    // There are three outcomes. A good answer is applied, with or without separators and even as a
    // bare number. A zero, empty or short one leaves the earlier time in force: "2027-01-02 03:04"
    // has 12 digits instead of 14. An answer that can't be read as a time at all also ends the
    // validity of the earlier one.
    const struct
    {
        std::string answer, time, error;
    } cases[] = {
        {R"({"msg":"2027-01-02 03:04:05"})", "2027-01-02 03:04:05", ""},
        {R"({"msg":"20270102030405"})", "2027-01-02 03:04:05", ""},
        {R"({"msg":20270102030405})", "2027-01-02 03:04:05", ""},
        {"0", Before, "HandleTimeResult TimeLengthError: timeStamp get 0"},
        {R"({"msg":""})", Before, refused + "time lenght < 1"},
        {R"({"msg":"2027-01-02 03:04"})", Before, refused + "timestr is:202701020304"},
        {R"({"msg":"2027-13-02 03:04:05"})", "2026-12-18 08:30:00 on the device clock", "HandleTimeResult:"},
        {R"({"time":"2027-01-02 03:04:05"})", "2026-12-18 08:30:00 on the device clock", "HandleTimeResult:"},
        {"<html>", "2026-12-18 08:30:00 on the device clock", "HandleTimeResult:"},
    };
    // The service stays silent so that no answer of its own mixes with those sent by hand.
    Phone::SetAnswers(Service::Time, Answers::Silent);
    Run(0.1);
    Clock::SetLocalTime({2026, 12, 18, 8, 30, 0});
    for (const auto& [answer, time, error] : cases)
    {
        // Each case begins from a known valid time, so that keeping it and losing it can be told
        // apart.
        Phone::SendMessage("HandleTimeResult", Phone::Msg(Before));
        EXPECT_EQ(TakeErrors(), Lines{}) << "a good answer is no error";
        Phone::SendMessage("HandleTimeResult", answer);
        EXPECT_EQ(Time(), time) << answer;
        const Lines errors = TakeErrors();
        EXPECT_EQ(errors.size(), error.empty() ? 0u : 1u) << answer;
        if (!errors.empty())
        {
            // Only the beginning is compared, as some messages go on with details.
            EXPECT_EQ(errors[0].substr(0, error.size()), error);
        }
    }
}

TEST_F(NetworkTimeTest, IgnoresChangesOfTheDeviceClock)
{
    Bridge().OnNetworkTimeValid = Record<>("valid");
    Run(10);
    EXPECT_EQ(TakeCalls(), Lines{"valid"});
    EXPECT_EQ(Time(), "2026-12-18 08:30:09") << "the answer has whole seconds";
    Clock::SetLocalTime({2027, 1, 1});
    Run(1);
    EXPECT_EQ(Time(), "2026-12-18 08:30:10");
    // The device goes from one hour ahead of UTC to two, so the shown time moves by one hour
    // although its clock was set to another year.
    Clock::SetSecondsAheadOfUtc(2 * 3600);
    EXPECT_EQ(Time(), "2026-12-18 09:30:10") << "the same moment in another time zone";
    EXPECT_EQ(TakeCalls(), Lines{});
}

TEST_F(NetworkTimeTest, IsRequestedAgainUntilValidAndAfterALongPause)
{
    Phone::SetAnswers(Service::Time, Answers::Fail);
    Run(1);
    EXPECT_EQ(RequestCount(), 2u) << "at the start, and in the first frame";
    Run(28);
    EXPECT_EQ(RequestCount(), 0u);
    // The runs add up to 61 seconds, so this one contains the retries at 30 and 60.
    Run(32);
    EXPECT_EQ(RequestCount(), 2u) << "every 30 seconds";

    Phone::SetAnswers(Service::Time, Answers::Ok);
    Run(31);
    EXPECT_TRUE(ZQTimeSystem::IsNetworkTimeValid());
    Phone::SetAnswers(Service::Time, Answers::Fail);
    Pause(59);
    Run(1);
    EXPECT_TRUE(ZQTimeSystem::IsNetworkTimeValid());
    Pause(61);
    EXPECT_FALSE(ZQTimeSystem::IsNetworkTimeValid());
    Run(1);
    // The single request comes after the pause of 61 seconds. The one of 59 caused none, or there
    // would be two.
    EXPECT_EQ(RequestCount(), 1u);
}

TEST_F(NetworkTimeTest, AnAnswerFromBeforeTheLongPauseIsDropped)
{
    // Stops while the first request is still waiting for its answer. If that were applied after
    // the pause, the clock would be a day behind.
    Run(0.05);
    Pause(86400);
    EXPECT_EQ(Time(), "2026-12-19 08:30:00 on the device clock");
    Run(1);
    EXPECT_EQ(Time(), "2026-12-19 08:30:00");
}

// What is bought after a visit to the bank's app would else be over as soon as the server answers.
TEST_F(NetworkTimeTest, TheClockNeverFallsBehindTheServersLastAnswer)
{
    Run(1);
    Phone::SetAnswers(Service::Time, Answers::Fail);
    Pause(3600);
    Run(1);
    // The server's time has run on through the hour of pause to 09:30:01. A device clock behind it
    // is ignored, whether by two weeks or four minutes, and one ahead of it is shown. The steady
    // time stays with the server's in each case.
    const struct
    {
        DateTime device;
        const char* time;
    } cases[] = {
        {{2026, 12, 4, 9, 30}, "2026-12-18 09:30:01 on the device clock"},
        {{2026, 12, 18, 9, 26}, "2026-12-18 09:30:01 on the device clock"},
        {{2027, 1, 1, 9, 30}, "2027-01-01 09:30:00 on the device clock"},
    };
    for (const auto& [device, time] : cases)
    {
        Clock::SetLocalTime(device);
        EXPECT_EQ(Time(), time);
        EXPECT_EQ(ZQTimeSystem::GetSteadyDateTime().ToText("MM-dd HH:mm"), "12-18 09:30");
    }
    // With network time switched off, the device clock counts as valid and the steady time follows
    // it too.
    ZQBaseSDKManager::SetEnableNetWorkTime(false);
    EXPECT_EQ(Time(), "2027-01-01 09:30:00");
    EXPECT_EQ(ZQTimeSystem::GetSteadyDateTime(), DateTime(2027, 1, 1, 9, 30));
}

TEST_F(NetworkTimeTest, WhileDisabledTheDeviceClockIsUsed)
{
    Phone::SetAnswers(Service::Time, Answers::Fail);
    ZQBaseSDKManager::SetEnableNetWorkTime(false);
    Run(100);
    EXPECT_EQ(RequestCount(), 1u) << "only at the start";
    Clock::SetLocalTime({2027, 1, 1});
    EXPECT_EQ(Time(), "2027-01-01 00:00:00");

    Phone::SetAnswers(Service::Time, Answers::Ok);
    ZQBaseSDKManager::SetEnableNetWorkTime(true);
    // Switching it on again ends that validity at once, until the next request is answered.
    EXPECT_EQ(Time(), "2027-01-01 00:00:00 on the device clock");
    Run(1);
    EXPECT_TRUE(ZQTimeSystem::IsNetworkTimeValid());
}
