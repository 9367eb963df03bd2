#include "engine/assets/Assets.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/Seasons.h"
#include "events/treasure/hunt/TreasureHuntManager.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/leave/LeaveChecks.h"
#include "popups/schedule/ScheduleTest.h"

#include <map>
#include <set>

namespace
{
using CalendarTest = ScheduleFixture;
using std::chrono::days;

bool IsEvent(const PopupDataConfig& row)
{
    using enum Enum_PopupDataConfig_PopupType;
    return row.PopupType == Activity || row.PopupType == BlueLevelActivity || row.PopupType == FlagLevelActivity;
}

// An event's map opens only the popups of the right edge, so the others that fall due there wait for the way back. Some
// come once for each kitchen, or only when nothing else does.
bool WaitsForTheWayBack(const PopupDataConfig& row)
{
    constexpr int LevelsBefore = 3, LevelsAway = 5;
    return row.enterFightCount > LevelsBefore && row.enterFightCount <= LevelsBefore + LevelsAway &&
           row.FloatPosition != Enum_PopupDataConfig_FloatPosition::Right && row.resourceName != "NewRestaurantPack" &&
           row.resourceName != "MysteryGift";
}

// Comes up by itself, and is sold for money. The no-ads pack does it after an ad, and not by its row.
bool IsOffer(const PopupDataConfig& row)
{
    using enum Enum_PopupDataConfig_PopupType;
    const bool isSold = row.PopupType == GiftPack || row.PopupType == LimitedTimeOffer || row.PopupType == PiggyBank;
    return isSold && (row.needAutoPopup || row.resourceName == "NoAdsPack");
}

// One run of a row.
struct Period
{
    std::int64_t start = 0;
    bool isShown = true; // its popup
};

// Of the popups by the levels before them: where one more may come.
std::string NumbersWithRoom(const std::map<int, Story>& popups, std::size_t most)
{
    std::string numbers;
    for (int levels = 1; levels <= popups.rbegin()->first; levels++)
        if (const auto taken = popups.find(levels); taken == popups.end() || taken->second.size() < most)
            numbers += " " + std::to_string(levels);
    return numbers;
}
} // namespace

// By its policy, its icons, and what its levels cost. A trailer borrows the icon of what it announces.
TEST_F(CalendarTest, EachRowIsFoundByAllThatBelongsToIt)
{
    using enum Enum_PopupDataConfig_FloatPosition;
    std::set<int> idsWithLevelIcon;
    for (const auto& event : ZQ_ActFightLeftIcon::events.Members()) idsWithLevelIcon.insert(event.rowId);
    for (PopupDataConfig& row : PopupManager::Instance().PopupDataConfigs())
    {
        SCOPED_TRACE(row.resourceName);
        if (row.PopupType == Enum_PopupDataConfig_PopupType::Shop) continue; // only a timer
        const bool isOnlyIcon = !row.needAutoPopup && row.FloatPosition != None;
        EXPECT_TRUE(isOnlyIcon || ZQPopupPolicyRegistry::Instance().FindPolicy(row.resourceName))
            << "no policy has this name";
        const std::string icon = row.GetFloatResourcePath() + ".prefab";
        EXPECT_TRUE(row.FloatPosition == None || row.resourceName.ends_with("_Trailer") || Assets::Exists(icon))
            << "the map's edge wants " << icon;
        const bool isSeason = row.LevelsWithIcon() == Enum_PopupDataConfig_pt11t::SeasonLevels;
        EXPECT_TRUE(!row.HasLevelIcon() || isSeason || idsWithLevelIcon.contains(row.id))
            << "ZQ_ActFightLeftIcon::events lacks " << row.id;
    }
    for (const auto& check : LeaveChecks::checks.Members())
        EXPECT_TRUE(check.rowId == LeaveChecks::NoRow || PopupManager::Instance().GetPopupDataConfigById(check.rowId))
            << "no row has the id " << check.rowId << " of LeaveChecks::checks";
}

// The game's own rows, for a player who has unlocked everything and comes each noon for ten years.
TEST_F(CalendarTest, AnyDayIsAGoodDay)
{
    constexpr int FewestEvents = 5, MostPopupsAtOnce = 3, MostOffersAtOnce = 2, ShortVisit = 4; // in levels
    constexpr days LongestRest(8 * 7), Year(366);
    RemoveTable("CD0_GConfig"); // the fixture's
    AddressableAssetManager::Instance().LoadConfigs();
    Replace(PlayerHooks::levelStars, [](int, int, int) { return 1; });

    const DateTime firstDay = Time("2026-12-27 12:00"), firstSeason = Time("2027-01-04");
    std::map<int, DateTime> lastSeen;
    std::map<int, Period> periods;
    int visits = 0, busyReturns = 0;
    for (DateTime day = firstDay; day < Time("2037-01-01"); day = day + days(1))
    {
        SCOPED_TRACE(day.ToText("yyyy-MM-dd"));
        Clock::SetLocalTime(day);
        if (ThePass().MonthsSinceStart() > 0) (void)ThePass().SettleMonth(); // as the map does; it is closed until then

        int events = 0, waiting = 0;
        Story hunts, seasons, albums;
        std::map<int, Story> popups; // by the levels that are started before them
        std::map<int, Story> offers; // by those before an arrival: who tries a lost level again returns after two
        for (PopupDataConfig& row : PopupManager::Instance().PopupDataConfigs())
        {
            const bool isForBeginners = !row.expireLevel.empty() || row.resourceName == "NoviceAward";
            if (isForBeginners) continue;
            const bool isOpen = row.IsAvailable({.ignoreAvailableLevel = true});
            const bool onlyPaysOut = row.resourceName == "DailyTask";
            if (isOpen && row.needAutoPopup && !onlyPaysOut) popups[row.enterFightCount].push_back(row.resourceName);
            if (isOpen && IsOffer(row))
                for (const int levelsMore : {0, 1})
                    offers[row.enterFightCount + levelsMore].push_back(row.resourceName);
            if (isOpen && AlbumCollectionManager::GetActivityIndex(row.resourceName) > 0)
                TheAlbum().SetOpenedAlbumActivityName(row.resourceName); // or its bag wouldn't be on sale
            waiting += isOpen && row.needAutoPopup && WaitsForTheWayBack(row);
            if (!IsEvent(row)) continue;
            EXPECT_LE(row.enterFightCount, ShortVisit) << row.resourceName << " doesn't invite who plays but a little";
            EXPECT_EQ(row.displayCountPerSession, 0)
                << row.resourceName << " announces one run only while the game stays open";
            events += isOpen;
            if (isOpen)
            {
                if (row.resourceName.starts_with("TreasureHunt_")) hunts.push_back(row.resourceName);
                if (Seasons::Find(row.resourceName)) seasons.push_back(row.resourceName);
                if (AlbumCollectionManager::GetActivityIndex(row.resourceName) > 0) albums.push_back(row.resourceName);
                Period& period = periods[row.id];
                const std::int64_t start = row.GetCountDownStartTime();
                if (std::exchange(period.start, start) != start)
                    EXPECT_TRUE(std::exchange(period.isShown, false)) << row.resourceName << " wasn't announced";
                if (row.IsPopupIntervalAvailable()) period.isShown = true, row.UpdatePopupIntervalAvailable();
            }
            const DateTime last = lastSeen.try_emplace(row.id, firstDay).first->second;
            EXPECT_LE(day - last, row.expireDate.empty() ? LongestRest : Year) << row.resourceName;
            if (isOpen) lastSeen[row.id] = day;
        }
        EXPECT_GE(events, FewestEvents);
        EXPECT_LE(hunts.size(), 1) << testing::PrintToString(hunts) << " share their tickets";
        EXPECT_EQ(albums.size(), 1) << "the albums of this day: " << testing::PrintToString(albums);
        EXPECT_EQ(seasons.size(), day < firstSeason ? 0 : 1)
            << "the seasons of this day: " << testing::PrintToString(seasons);
        for (const auto& [levels, names] : popups)
            EXPECT_LE(names.size(), MostPopupsAtOnce)
                << testing::PrintToString(names) << " have " << levels
                << " in the column enterFightCount. This day has room at" << NumbersWithRoom(popups, MostPopupsAtOnce);
        for (const auto& [levels, names] : offers)
            EXPECT_LE(names.size(), MostOffersAtOnce)
                << testing::PrintToString(names) << " come on the return after " << levels
                << " levels: each on that of its enterFightCount, and on the next";
        visits++;
        busyReturns += waiting > MostPopupsAtOnce;
        if (HasFailure()) return; // or it would be told for each day of ten years
    }
    constexpr int Seldom = 50; // one return in so many
    EXPECT_LE(busyReturns, visits / Seldom) << "of " << visits << " returns from an event's map";
}

// Who begins an event in the first hour of its first day, and then flies west, is in it on the evening before.
TEST_F(CalendarTest, AJourneyWestEndsNothingThatHasBegun)
{
    RemoveTable("CD0_GConfig"); // the fixture's
    AddressableAssetManager::Instance().LoadConfigs();
    Replace(PlayerHooks::levelStars, [](int, int, int) { return 1; });

    const auto openAlbum = [](const char* name) { TheAlbum().SetOpenedAlbumActivityName(name); };
    const auto seeSeason = [](const char*) { TheSeason().SetSeasonActivityPopupDisplayed(true); };
    const auto openHunt = [](const char* name) { TheHunt().Open(name); };
    const struct
    {
        const char *firstDay, *name;
        std::function<void(const char*)> begin;
    } events[] = {{"-01-04", "Season_VelkoFair", seeSeason},
                  {"-02-01", TreasureHuntManager::SpringFestival, openHunt},
                  {"-04-01", TreasureHuntManager::Songkran, openHunt},
                  {"-05-31", "Season_Shwarma", seeSeason},
                  {"-06-01", AlbumCollectionManager::Summer, openAlbum},
                  {"-12-01", AlbumCollectionManager::Spring, openAlbum}};
    const struct
    {
        const char* year;
        int hoursBack;
        bool isServersTime, goesOn;
    } flights[] = {
        {"2027", 3, true, true},       {"2028", 3, true, true},        {"2029", 3, false, true},
        {"2030", 24 * 9, true, false}, {"2031", 24 * 9, false, false}, // the clock was wrong
    };
    for (const auto& [year, hoursBack, isServersTime, goesOn] : flights)
        for (const auto& [firstDay, name, begin] : events)
        {
            SCOPED_TRACE(std::string(name) + " in " + year);
            const DateTime start = Time(year + std::string(firstDay) + " 01:00");
            Clock::SetLocalTime(start - std::chrono::hours(2));
            EXPECT_FALSE(Row(name).IsAvailable());
            Clock::SetLocalTime(start);
            for (PopupDataConfig& row : PopupManager::Instance().PopupDataConfigs()) row.IsAvailable(); // ends the last
            EXPECT_TRUE(Row(name).IsAvailable());
            begin(name);

            hasNetworkTime = isServersTime;
            Clock::SetLocalTime(start - std::chrono::hours(hoursBack));
            if (hasNetworkTime) PopupManager::Instance().ForgetWrongClock();
            PopupManager::Instance().AdjustUserData(); // as after a purchase
            EXPECT_EQ(Row(name).IsAvailable(), goesOn);
            hasNetworkTime = true;
            Clock::SetLocalTime(start + std::chrono::hours(1));
            EXPECT_TRUE(Row(name).IsAvailable());
        }
}
