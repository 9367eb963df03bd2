#pragma once

#include "framework/core/ZQDebug.h"
#include "platform/analytics/AnalyticsHooks.h"
#include "platform/analytics/QTRParam.h"

// The one sender of analytics events. Each function names an event, adds the members that it always carries, and hands it
// to the native layer. None of them throws, and without the bridge they send nothing.
class QTRPro_SGameEvent
{
public:
    // ---- levels; the first two send nothing while no level runs

    using LevelResult = AnalyticsHooks::LevelResult;
    static void SendEvent_LevelEnter();
    static void SendEvent_LevelResult(LevelResult status);
    enum class StreakMoment { Loss, Win }; // reported before the streak's count changes
    static void SendEvent_LevelEnterWinningstreak(StreakMoment moment);

    // ---- resources

    static void SendEvent_ResourceGet(QTRParam record);
    static void SendEvent_ResourceUse(QTRParam record);
    // For a CommomRewardData. `map` is a QTRParam::Map; 0 leaves it to the defaults.
    template <class Bundle>
    static void SendEvent_ResourceGet(QTRParam::Get position, const Bundle& bundle, int map = 0)
    {
        QTRParam record;
        record.SetResSourcePosition(position);
        AddBundle(record, bundle);
        if (map > 0) record.Model(map);
        SendEvent_ResourceGet(std::move(record));
    }
    template <class Bundle>
    static void AddBundle(QTRParam& record, const Bundle& bundle)
    {
        record.AddResouce(QTRParam::Type::Diamond, bundle.diamond).AddResouce(QTRParam::Type::Coin, bundle.coin);
        for (const auto& [prop, count] : bundle.PropsDictionary) AddProp(record, prop, count);
    }
    static void SendEvent_LifeErrorInfo(const std::string& msg);

    // ---- shop, ads and live events

    static void SendEvent_Purchase(QTRParam record) { SendEventWithEventIdAndParam("purchase", std::move(record)); }
    static void SendEvent_Activity(QTRParam record);
    // What the player did in a live event, and how far they have come in it.
    static void SendEvent_Activity(std::string activity, std::string action, std::string stage);
    static void SendEvent_Activity(std::string activity, std::string action, int stage);
    static void SendEvent_VideoAd(QTRParam record) { SendEventWithEventIdAndParam("video_ad", std::move(record)); }
    static void SendEvent_InterstitialAd(const std::string& adPlatform);
    static void SendEvent_ATT(const std::string& page, const std::string& eventName);
    static void SendEventWithEventIdAndParam(const std::string& eventID, QTRParam record);
    static void SendMessage(const std::string& eventId, const std::string& json);

    // ---- the user

    enum class QTR_USER_EVENT { USER_ADD = 0, USER_SET = 1, USER_SETONCE = 2 };
    static void SendUserEvent(QTR_USER_EVENT t, QTRParam record);
    static void SendUserLoginEvent(const std::string& userId, const std::string& platForm);
    static void SendUserLogoutEvent();
    static void SendUserDeleteDataEvent();

    // ---- error reports (ErrorReports.cpp)

    static void InitErrorMessageEvent(); // from now on, ZQDebug's errors go to QTR_Report
    // Sends an error as "error_info", unless its text was seen before in this run, even as a warning.
    static void QTR_Report(ZQDebug::Kind type, const std::string& log);

    // asleep
    static void SendEvent_AdVideo();                     // the task bar's ad button is shown
    static void QTR_ReportError(const std::string& log); // for debugging: sends every time

private:
    static void AddProp(QTRParam& record, QTRParam::Item prop, int count);
};
