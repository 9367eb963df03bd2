/*
 * Turns moments of the game into named analytics events and hands them to the SDK bridge. A
 * typical sender builds a QTRParam, may add the energy status through SendWithEnergy, and ends in
 * SendRecord, which serialises the record with one of the sets of defaults and sends it through
 * WithBridge. Level events are dropped when no level is running, but the win streak event isn't.
 * User events go to bridge methods of their own, and SendMessage takes JSON that is already
 * finished.
 */
#include "platform/analytics/QTRPro_SGameEvent.h"

#include "engine/base/Format.h"
#include "platform/ZQBaseSDKManager.h"

namespace
{
// The sets differ in what ToJsonString adds besides archive_id. This one adds everything, with the
// player's diamonds, coins and props; Context adds the level and isdebug; PositionOnly adds just
// the level.
constexpr QTRParam::Defaults AllDefaults{
    .addDefaultValue = true, .addDebugMode = true, .addAdsType = true, .addUserResouce = true};
constexpr QTRParam::Defaults Context{.addDefaultValue = true, .addDebugMode = true};
constexpr QTRParam::Defaults PositionOnly{.addDefaultValue = true};

// Without a bridge the callback never runs, so it must not hold work that the game needs. A
// std::exception ends here in the log, so a failed report doesn't interrupt the code that sent it.
void WithBridge(std::invocable<ZQBaseSDKManager&> auto send)
{
    if (!ZQBaseSDKManager::Exists()) return;
    try
    {
        send(ZQBaseSDKManager::Instance());
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError(Format("QTR上报出错！Exception:{0}", error.what()), {.output = false});
    }
}

// The JSON is built inside the callback, so none is built without a bridge, and an error in
// building it is caught too. The record is taken by value because ToJsonString adds to it.
void SendRecord(const std::string& eventId, QTRParam record, QTRParam::Defaults defaults)
{
    WithBridge([&](ZQBaseSDKManager& bridge) { bridge.trackQTREvent(eventId, record.ToJsonString(defaults)); });
}

// "current_energy" is about unlimited energy only: its minutes left.
void AddUnlimitedThewStatus(QTRParam& record)
{
    constexpr int Bought = 999, SecondsPerMinute = 60;
    // Whole minutes, rounded down: 150 seconds give 2, 59 give 0, and a negative time gives 0.
    const int minutes = std::max(0, AnalyticsHooks::unlimitedEnergySeconds()) / SecondsPerMinute;
    record.AddParam("current_energy", AnalyticsHooks::isUnlimitedEnergyBought() ? Bought : minutes);
}

void SendWithEnergy(const std::string& eventId, QTRParam record)
{
    AddUnlimitedThewStatus(record);
    SendRecord(eventId, std::move(record), AllDefaults);
}
} // namespace

// Sends the text as it is: no defaults are added, not even archive_id.
void QTRPro_SGameEvent::SendMessage(const std::string& eventId, const std::string& json)
{
    WithBridge([&](ZQBaseSDKManager& bridge) { bridge.trackQTREvent(eventId, json); });
}

void QTRPro_SGameEvent::SendEventWithEventIdAndParam(const std::string& eventID, QTRParam record)
{
    SendRecord(eventID, std::move(record), AllDefaults);
}

// ---- levels

void QTRPro_SGameEvent::SendEvent_LevelEnter()
{
    QTRParam record;
    // addLevelEnter may run only after a true answer here.
    if (!record.ParseParamFight()) return;
    AnalyticsHooks::addLevelEnter(record);
    SendWithEnergy("levelenter", std::move(record));
}

void QTRPro_SGameEvent::SendEvent_LevelResult(LevelResult status)
{
    QTRParam record;
    // The level must still be running at this call, or its result isn't sent.
    if (!record.ParseParamFight()) return;
    AnalyticsHooks::addLevelResult(record, status);
    SendWithEnergy("levelresult", std::move(record));
}

void QTRPro_SGameEvent::SendEvent_LevelEnterWinningstreak(StreakMoment moment)
{
    // Called once for each report, because stageEvents counts this one too.
    const AnalyticsHooks::StreakPosition streak = AnalyticsHooks::countStreakEvent();
    const auto award = AnalyticsHooks::availableStreakAward();
    QTRParam record;
    // The answer is ignored on purpose: outside a level, the defaults in Context fill in the
    // position on the map.
    record.ParseParamFight();
    record.AddParam("stage", streak.stage);
    // Sent as text, unlike the numbers around it.
    record.AddParam("level_event_count", std::to_string(streak.stageEvents));
    record.AddParam("stage_level", streak.level);
    // The reward is named only for a win at exactly its place: an award of phase 2, level 3 needs
    // a streak at stage 2, level 3.
    if (moment == StreakMoment::Win && award && award->phase == streak.stage && award->level == streak.level)
        record.AddParam("stage_reward", award->description);
    SendRecord("enter_winningstreak", std::move(record), Context);
}

// ---- resources

void QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam record) { SendWithEnergy("resget", std::move(record)); }
void QTRPro_SGameEvent::SendEvent_ResourceUse(QTRParam record) { SendWithEnergy("resuse", std::move(record)); }

void QTRPro_SGameEvent::AddProp(QTRParam& record, QTRParam::Item prop, int count)
{
    const QTRParam::Type type = QTRParam::PropResTypeFromPropId(prop);
    // SkipAd and items that aren't in ReportedProps end here. Unlike AddResouce_Item, this method
    // accepts SecondChance, ThreeCustomers and ThirtySeconds. A count below 1 adds nothing and
    // isn't logged.
    if (type == QTRParam::Type{}) return Log::Info(Format("错误的道具id,请检查传入的参数{0}", static_cast<int>(prop)));
    record.AddResouce(type, count);
}

void QTRPro_SGameEvent::SendEvent_LifeErrorInfo(const std::string& msg)
{
    SendRecord("life_error_info", QTRParam().AddParam("error", msg), Context);
}

// ---- shop, ads and live events

void QTRPro_SGameEvent::SendEvent_Activity(QTRParam record)
{
    SendRecord("activity_event", std::move(record), AllDefaults);
}

void QTRPro_SGameEvent::SendEvent_Activity(std::string activity, std::string action, std::string stage)
{
    // AddParam returns a reference to the temporary record, which is copied into the by-value
    // parameter before the temporary is gone.
    SendEvent_Activity(QTRParam()
                           .AddParam("activity_name", std::move(activity))
                           .AddParam("action_name", std::move(action))
                           .AddParam("stage", std::move(stage)));
}

void QTRPro_SGameEvent::SendEvent_Activity(std::string activity, std::string action, int stage)
{
    // Converted so that "stage" has the same JSON type from both overloads: 3 is sent as "3".
    SendEvent_Activity(std::move(activity), std::move(action), std::to_string(stage));
}

void QTRPro_SGameEvent::SendEvent_InterstitialAd(const std::string& adPlatform)
{
    SendRecord("screcreen", QTRParam().AddParam("ads_platform", adPlatform), Context);
}

void QTRPro_SGameEvent::SendEvent_ATT(const std::string& page, const std::string& eventName)
{
    // The page is the key of the member, not its value. The empty defaults add only archive_id.
    SendRecord("ios_att", QTRParam().AddParam(page, eventName), {});
}

// ---- the user

void QTRPro_SGameEvent::SendUserEvent(QTR_USER_EVENT t, QTRParam record)
{
    WithBridge([&](ZQBaseSDKManager& bridge) {
        // Only archive_id joins the caller's members; the level, isdebug and the owned resources
        // stay out.
        const std::string body = record.ToJsonString({});
        switch (t)
        {
        case QTR_USER_EVENT::USER_ADD: return bridge.trackQTRUserAddEvent(body);
        case QTR_USER_EVENT::USER_SET: return bridge.trackQTRUserSetEvent(body);
        case QTR_USER_EVENT::USER_SETONCE: return bridge.trackQTRUserSetOnceEvent(body);
        }
    });
}

void QTRPro_SGameEvent::SendUserLoginEvent(const std::string& userId, const std::string& platForm)
{
    WithBridge([&](ZQBaseSDKManager& bridge) { bridge.SendUserLoginEvent(userId, platForm); });
}

// Starts from an empty record, so the event carries only archive_id and the level data.
void QTRPro_SGameEvent::SendUserLogoutEvent() { SendRecord("loginout", {}, PositionOnly); }
void QTRPro_SGameEvent::SendUserDeleteDataEvent() { SendRecord("del_data", {}, PositionOnly); }
