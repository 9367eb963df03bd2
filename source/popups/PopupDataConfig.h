/*
 * Describes one row of the popup schedule as a plain struct, together with the enums that its
 * cells may hold. Describe ties each field to its column and, where needed, to a rule for the
 * cell's content. The popup code then finds rows by resource name and products by the row's
 * product id.
 */
#pragma once

#include "config/Rules.h"

// The numbers are written out, so a name can be inserted without shifting the others. In all of
// these enums but pt11t, 0 has no name, so a field that was never filled differs from every named
// value.
NAMED_ENUM(Enum_PopupDataConfig_PopupType, Shop = 101, Common = 102, PiggyBank = 103, LimitedTimeOffer = 104,
           Activity = 105, GiftPack = 106, BlueLevelActivity = 107, MainLevelActivity = 108, FlagLevelActivity = 109)
NAMED_ENUM(Enum_PopupDataConfig_FloatPosition, Left = 3001, Right = 3002, Bottom = 3003, None = 3004, Top = 3005)
NAMED_ENUM(Enum_PopupDataConfig_AvailableChannel, CN = 4001, OVERSEA = 4002, CN_WITHOUT_WX = 4003, WX = 4004)
NAMED_ENUM(Enum_PopupDataConfig_WeeksControl, OddWeeks = 5001, EvenWeeks = 5002)
NAMED_ENUM(Enum_PopupDataConfig_pt11t, AllLevels = 0, MainLevels = 1, StarChefShow = 2, SeasonLevels = 21,
           BlueLevels = 31, FlagLevels = 51)
NAMED_ENUM(Enum_PopupDataConfig_DisplayRefreshType, DailyAtMidnight = 1001, WeeklySaturday = 1002,
           MonthlyFirstDay = 1003, DailyAtEight = 1004, WeeklyMonday = 1005, WeeklySunday = 1006, WeeklyThursday = 1007,
           WeeklyWednesday = 1008, AfterThreeDays = 1009, Every24Hours = 1010, WeeklyFriday = 1011,
           WeeklyTuesdaySaturday = 1012, WeeklyTuesdaySunday = 1013, WeeklyMondayFriday = 1014,
           WeeklyMondayWednesday = 1015, EverySevenDays = 1016, WeeklyWednesdaySaturday = 1017,
           MonthlyFirstFriday = 1018)

// A schedule row: when a live event, an offer or a popup is available, and where it is shown.
struct PopupDataConfig
{
    int id = 0;
    // PopupBase::SetConfig looks the product up by this. If none is found, the popup doesn't
    // listen for purchases unless it asks for that itself.
    std::string ref_product_id;
    Enum_PopupDataConfig_PopupType PopupType{};
    std::string remotePackName;
    int count_down = 0; // hours
    int priority = 0;   // in the popup queue and among the float icons; 0: in neither
    Enum_PopupDataConfig_DisplayRefreshType DisplayRefreshType{};
    Enum_PopupDataConfig_AvailableChannel AvailableChannel{};
    bool autoTime = false; // the countdown starts at midnight, not at the first showing
    // PopupBase::RowNamed searches by this text, so a renamed row must be renamed in the code that
    // opens it too.
    std::string resourceName;
    // The same date in both makes an event of one day.
    std::string availableDate, expireDate; // both days included
    Enum_PopupDataConfig_WeeksControl WeeksControl{};
    // SchedulePlugin reports each one that isn't empty as an unlock level.
    std::string availableLevel, expireLevel;
    int enterFightCount = 0;
    bool needAutoPopup = false;
    int displayCountPerSession = 0, displayCountPerDay = 0;
    // PopupBase::OnShowed updates the interval only for a popup that came from the automatic
    // queue.
    int popupInterval = 0; // days
    int FloatPriority = 0;
    std::string adt; // weekdays
    Enum_PopupDataConfig_FloatPosition FloatPosition{};
    bool displayOnLevelPage = false;
    int pt = 0;       // position of its icon beside a running level; 0: none
    std::string pt11; // that icon
    // The default 0 is AllLevels here, so an unfilled field already has a meaning.
    Enum_PopupDataConfig_pt11t pt11t{};
    int ps1 = 0, ps2 = 0, ps3 = 0, ps4 = 0; // shown before a level, when it is won, when it is lost; ps4 isn't read
    int pw = 0, p1 = 0;
    std::string pn, pn11;

    // The strings are the column names of the table, so a field may be renamed freely but its
    // string may not.
    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Optional("ref_product_id", ref_product_id, ProductId);
        has.Column("PopupType", PopupType);
        has.Optional("remotePackName", remotePackName, PackName);
        has.Column("count_down", count_down);
        has.Column("priority", priority);
        has.Optional("DisplayRefreshType", DisplayRefreshType);
        has.Optional("AvailableChannel", AvailableChannel);
        has.Column("autoTime", autoTime);
        // A key like the id, since popups are looked up by this name.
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
        // The cell holds the path below this folder: "a/b.png" stands for
        // "Assets/Duviriz/a/b.png".
        has.Optional("pt11", pt11, AssetAt("Assets/Duviriz/{}"));
        has.Column("pt11t", pt11t);
        // These four are switches kept as int, so the rule limits them to 0 and 1.
        has.Column("ps1", ps1, ZeroOrOne);
        has.Column("ps2", ps2, ZeroOrOne);
        has.Column("ps3", ps3, ZeroOrOne);
        has.Column("ps4", ps4, ZeroOrOne);
        has.Column("pw", pw);
        has.Column("p1", p1);
        has.Column("pn", pn);
        has.Column("pn11", pn11);
    }
};
