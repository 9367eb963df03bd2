#pragma once

#include "config/Rules.h"
#include "player/LevelPlace.h"
#include "popups/schedule/ZQActivityRefreshHelper.h"

NAMED_ENUM(Enum_PopupDataConfig_PopupType, Shop = 101, Common = 102, PiggyBank = 103, LimitedTimeOffer = 104,
           Activity = 105, GiftPack = 106, BlueLevelActivity = 107, MainLevelActivity = 108, FlagLevelActivity = 109)
NAMED_ENUM(Enum_PopupDataConfig_FloatPosition, Left = 3001, Right = 3002, Bottom = 3003, None = 3004, Top = 3005)
NAMED_ENUM(Enum_PopupDataConfig_AvailableChannel, CN = 4001, OVERSEA = 4002, CN_WITHOUT_WX = 4003, WX = 4004)
NAMED_ENUM(Enum_PopupDataConfig_WeeksControl, OddWeeks = 5001, EvenWeeks = 5002)
NAMED_ENUM(Enum_PopupDataConfig_pt11t, AllLevels = 0, MainLevels = 1, StarChefShow = 2, SeasonLevels = 21,
           BlueLevels = 31, FlagLevels = 51)

// The tests of a row's availability, in the order in which they run.
NAMED_ENUM(ScheduleTest, Bought = 1, Level = 2, Channel = 3, Date = 4, LevelsStarted = 5, Finished = 6, Week = 7,
           WeekDay = 8, CountDown = 9)

class ZQKVDataBase;
class ZQPopupPolicy;

// A schedule row: when a live event, an offer or a popup is available, and where it is shown. Each rule asks
// the row's policy first. Queries write state: they start and restart count-downs, and set and clear the finished flag.
struct PopupDataConfig
{
    int id = 0;
    std::string ref_product_id;
    Enum_PopupDataConfig_PopupType PopupType{};
    std::string remotePackName;
    int count_down = 0; // hours
    int priority = 0;   // in the popup queue and among the float icons; 0: in neither
    Enum_PopupDataConfig_DisplayRefreshType DisplayRefreshType{};
    Enum_PopupDataConfig_AvailableChannel AvailableChannel{};
    bool autoTime = false; // the countdown starts at midnight, not at the first showing
    std::string resourceName;
    std::string availableDate, expireDate; // both days included
    Enum_PopupDataConfig_WeeksControl WeeksControl{};
    std::string availableLevel, expireLevel;
    int enterFightCount = 0;
    bool needAutoPopup = false;
    int displayCountPerSession = 0, displayCountPerDay = 0;
    int popupInterval = 0; // days
    int FloatPriority = 0;
    std::string adt; // weekdays
    Enum_PopupDataConfig_FloatPosition FloatPosition{};
    bool displayOnLevelPage = false;
    // What the event shows on the level popups. Functions name these: see "on the level popups" below.
    int pt = 0, p1 = 0, ps1 = 0, ps2 = 0, ps3 = 0, pw = 0;
    std::string pt11, pn;
    Enum_PopupDataConfig_pt11t pt11t{};
    int ps4 = 0;      // reserved
    std::string pn11; // reserved

    // The row's state is in the player's main store, under these prefixes and its id.
    static constexpr std::string_view CountDownRecordPrefix = "CountDownRecordPrefix",
                                      KeyDailyDisplayTimestampPrefix = "KeyDailyDisplayTimestampPrefix",
                                      KeyDailyDisplayCountPrefix = "KeyDailyDisplayCountPrefix",
                                      KeyLastPopupIntervalTimestampPrefix = "KeyLastPopupIntervalTimestampPrefix",
                                      ActivityFinishedKeyPrefix = "ActivityFinishedKeyPrefix",
                                      ActivityFinishedTimestampPrefix = "ActivityFinishedTimestampPrefix";
    static constexpr std::string_view DATE_FORMAT_STR = "yyyyMMdd";
    static ZQKVDataBase& Store();
    std::string KeyOf(std::string_view prefix) const;

    // ---- availability

    struct Options
    {
        bool needCheckEnterFightCount = false; // only the automatic queue waits for started levels
        bool ignoreAvailableLevel = false;     // for a trailer, which announces what is still locked
    };
    bool IsAvailable() { return IsAvailable(Options()); }
    bool IsAvailable(Options options) { return !FirstFailedTest(options); }
    std::optional<ScheduleTest> FirstFailedTest(Options options);

    bool IsProductInAvailableLevel() const;
    bool IsProductInAvailableChannel() const;
    bool IsActivityInAvailableDate(); // writes: ends a run after its last day, also an earlier year's
    bool CheckAvailableCountFromLevel() const;
    bool CheckWeeksControlAvailable() const;
    bool IsAvailableWeekDay();

    // For sample screens: in the middle of its run, whatever the date is.
    void RunNow()
    {
        availableDate.clear();
        expireDate.clear();
        count_down = 24 * 60;
    }

    DateTime GetAvailableDateTime() const; // the earliest date when there is no bound
    DateTime GetExpireDateTime() const;    // the end of the last day; the latest date when there is no bound
    LevelPlace GetAvailableLevel() const;  // 0 for each part that is missing
    // Whether any single part of the position is above the threshold's. This isn't an order of levels.
    bool IsActiveWin(LevelPlace place) const;

    // ---- finished: over for this run, until a refresh rule or a new date window clears it

    bool IsActivityFinished(); // writes: a refresh that is due clears the mark
    void SetActivityFinished();
    void ResetActivityFinishStatus();

    // ---- the count-down (PopupDataConfigTimes.cpp)

    int CountDown(); // hours; 0: none
    bool IsCountDownProduct() { return CountDown() > 0; }
    std::int64_t GetCountDownStartTime();                  // 0: not started
    DateTime GetCountDownStartDateTime();                  // in the since-1970 form
    void UpdateCountDownStartTime(std::int64_t timeStamp); // 0: now
    void ClearCountDownStartTime();
    std::int64_t GetLeftCountDownTime(); // seconds, negative after the end. Starts the count-down if it hasn't started
    std::int64_t GetAvailableWeekDayLeftTime() const; // seconds to the end of the current or next run of listed days
    void AdjustUserData();                            // drops stored times of a clock that was ahead
    void ForgetWrongClock();                          // drops those that a wrong clock has stored

    // ---- limits on automatic displays

    void UpdateDailyDisplayTimestamp();  // counts one display
    bool IsDailyDisplayCountAvailable(); // writes: a new day begins with none
    void ClearDailyDisplayCount();
    bool IsSessionDisplayCountAvailable() const;
    bool IsPopupIntervalAvailable() const;
    void UpdatePopupIntervalAvailable(); // the interval starts today

    // ---- where it is shown. The addresses have no extension

    std::string GetPopupResourcePath();
    std::string GetFloatResourcePath();
    bool IsPackReady() const; // also when it needs no asset pack

    // ---- on the level popups: an icon in the column beside them, and a drop. The templates' paths are below Assets/Duviriz

    bool HasLevelIcon() const { return pt > 0; }
    int LevelIconOrder() const { return pt; }
    const std::string& LevelIconTemplate() const { return pt11; }
    Enum_PopupDataConfig_pt11t LevelsWithIcon() const { return pt11t; }
    bool LevelIconShowsDoubling() const { return p1 == 1; } // the time left of the score doubling

    // Whether the drop is there before a level, at a win, at a loss.
    bool ShowPopup_level() const { return ps1 == 1; }
    bool ShowDialogWin() const { return ps2 == 1; }
    bool ShowDialogLose() const { return ps3 == 1; }
    int DropOrder() const { return pw; }
    const std::string& DropTemplate() const { return pn; } // without extension

    const ZQPopupPolicy& Policy() const; // the default one for a name that nobody has registered

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Optional("ref_product_id", ref_product_id, ProductId);
        has.Column("PopupType", PopupType);
        has.Optional("remotePackName", remotePackName, PackName);
        has.Column("count_down", count_down, Between(0, 100000));
        has.Column("priority", priority);
        has.Optional("DisplayRefreshType", DisplayRefreshType);
        has.Optional("AvailableChannel", AvailableChannel);
        has.Column("autoTime", autoTime);
        has.Key("resourceName", resourceName);
        has.Optional("availableDate", availableDate, DateText);
        has.Optional("expireDate", expireDate, DateText);
        has.Optional("WeeksControl", WeeksControl);
        has.Optional("availableLevel", availableLevel, LevelAndStars);
        has.Optional("expireLevel", expireLevel, LevelAndStars);
        has.Column("enterFightCount", enterFightCount);
        has.Column("needAutoPopup", needAutoPopup);
        has.Column("displayCountPerSession", displayCountPerSession);
        has.Column("displayCountPerDay", displayCountPerDay);
        has.Column("popupInterval", popupInterval);
        has.Column("FloatPriority", FloatPriority);
        has.Optional("adt", adt, WeekdayList);
        has.Column("FloatPosition", FloatPosition);
        has.Column("displayOnLevelPage", displayOnLevelPage);
        has.Column("pt", pt);
        has.Optional("pt11", pt11, AssetAt("Assets/Duviriz/{}"));
        has.Column("pt11t", pt11t);
        has.Column("ps1", ps1, ZeroOrOne);
        has.Column("ps2", ps2, ZeroOrOne);
        has.Column("ps3", ps3, ZeroOrOne);
        has.Column("ps4", ps4, ZeroOrOne);
        has.Column("pw", pw);
        has.Column("p1", p1);
        // A level's popup asks for the piggy bank by its name.
        has.Optional("pn", pn,
                     PopupType == Enum_PopupDataConfig_PopupType::PiggyBank ? Like("acivity_piggy")
                                                                            : AssetAt("Assets/Duviriz/{}.prefab"));
        has.Column("pn11", pn11);
    }

    // asleep
    bool ShowCondition() const { return ps4 == 1; }

private:
    bool HasFirstDay() const { return availableDate.size() == DATE_FORMAT_STR.size(); }
    bool HasLastDay() const { return expireDate.size() == DATE_FORMAT_STR.size(); }
    bool IsBought() const;
    bool IsCountDownAvailable(); // writes: begins the next run
    void ClearFinishedState();

    int m_sessionDisplayCount = 0;
    mutable std::optional<DateTime> m_cachedAvailableDateTime, m_cachedExpireDateTime;
};
