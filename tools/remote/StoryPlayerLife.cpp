// A player's life: on which days he plays, and the report on it. life/Regular.h has how he plays.

#include "StoryPlayer.h"
#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/base/Format.h"
#include "engine/time/DateTime.h"
#include "life/Balance.h"

#include <numeric>

namespace
{
using Json = DriverLine::Json;

// What he can't meet in a year: rows of the schedule, and lessons.
constexpr std::string_view exceptions[] = {
    // Rows that only tell the shop when it has something, without popup or icon.
    "ShopDailyDeal", "ShopBundle2", "ShopBundle3",
    "GoldenTicketPhasePack",  // the pass's page opens it, when he taps there
    "SkipAdsPack",            // for another store's channel
    "ComboCoins",             // he goes on before the win's coins are counted
    "AngryLimitIntro",        // for the third star of 1-2-6, which he may never go back for
    "LoseUpgradeButton",      // for who loses while an upgrade is due, and he buys most at once
    "SeasonGiftBoxBar",       // the year's first season has decorations, and a bar that stars fill
    "SeasonStarsLevelButton", // he has won a level of the fair by then
    "SeasonStars",            // Play on another event's invitation may end his first arrival at a season's map
    "SeasonScoreButton",      // both seasons have beds on their map
    "SeasonWheelButton",      // both seasons have the wheel on their map
    // Nobody asks for the batter's upgrade, once he has bought it by himself.
    "SecondUpgradeButton", "DishCoinAttribute", "ConfirmBatterUpgrade",
    // Who has used a hat by himself gets no lesson about it.
    "MagicHatIntro", "TapMagicHat",
    // In February he may not have come that far.
    "TreasureHunt_SpringFestival", "TreasureHunt_SpringFestivalPack", "SevenDayPack",
    // Whichever of a level's rules he breaks first has a long lesson, and the other two only have their reminders. He seldom
    // throws too much away a second time.
    "TrashLimitReminder", "TrashedFood", "TrashLimitBroken", "TrashSecondChance", "TrashUseSecondChance", "BurntFood",
    "BurnLimitBroken", "BurnSecondChance", "BurnUseSecondChance", "AngryCustomer", "AngryLimitBroken",
    "AngrySecondChance", "AngryUseSecondChance", "InstantCookTip"};

double Rounded(double value) { return std::round(value * 10) / 10; }

double NotExceededBy(int percent, std::vector<double> values)
{
    if (values.empty()) return 0;
    const auto found = values.begin() + (std::ssize(values) * percent - 1) / 100;
    std::ranges::nth_element(values, found);
    return Rounded(*found);
}

// How many popups come up by themselves, on each arrival at a map.
struct Popups
{
    std::vector<double> counts;

    void Add(const Regular::Arrival& arrival) { counts.push_back(static_cast<double>(arrival.popups.size())); }
    Json Report() const
    {
        const double sum = std::accumulate(counts.begin(), counts.end(), 0.0);
        std::vector<int> arrivals; // by the number of popups
        for (const double count : counts)
        {
            arrivals.resize(std::max(arrivals.size(), static_cast<std::size_t>(count) + 1));
            arrivals[static_cast<std::size_t>(count)]++;
        }
        return {{"arrivals with 0, 1, 2... popups", arrivals},
                {"average", Rounded(sum / std::max(1.0, static_cast<double>(counts.size())))},
                {"median", NotExceededBy(50, counts)},
                {"nine in ten", NotExceededBy(90, counts)},
                {"most", NotExceededBy(100, counts)}};
    }
};

// How long the game lets him wait, in seconds.
struct Waits
{
    std::vector<double> ways; // for each, from a won level to the next
    double longest = 0;       // in which no tap was accepted

    void Add(const Regular::Diary& visit)
    {
        for (const Regular::NextLevel& way : visit.waysOn) ways.push_back(way.waited);
        longest = std::max(longest, visit.longestWait);
    }
    Json Report() const
    {
        return {{"wins", ways.size()},
                {"median", NotExceededBy(50, ways)},
                {"nine in ten", NotExceededBy(90, ways)},
                {"longest", NotExceededBy(100, ways)},
                {"longest without a tap", Rounded(longest)}};
    }
};

struct Life
{
    std::set<std::string> met;           // rows of the schedule
    std::set<int> lessons;               // by their steps
    std::map<std::string, int> accepted; // invitations, and how often they came again
    std::set<std::string> complaints;
    std::map<std::string, int> openFor; // on how many visits each schedule row was available
    bool hasFinished = false;           // all kitchens
    Balance balance;

    struct Week
    {
        int levels = 0, visitsWithoutEnergy = 0;
        std::size_t arrivals = 0, popups = 0, mostPopups = 0;
        Waits waits;
    } week;
    Waits waits, waitsOnSaturdays;
    Popups popups, popupsOnSaturdays, popupsOnReturns;

    void Add(const Regular::Diary& visit, const Json& answer, bool isSaturday);
    std::vector<std::string> Complain(const Regular::Diary& visit);
    Json EndWeek(int number, const Json& answer);
    Json Missed(bool isWholeYear) const;
};

void Life::Add(const Regular::Diary& visit, const Json& answer, bool isSaturday)
{
    met.insert(visit.met.begin(), visit.met.end());
    lessons.insert(visit.lessons.begin(), visit.lessons.end());
    hasFinished = answer["hasFinished"];
    for (const auto& [row, isOpen] : answer["rows"].items())
        openFor[row] += isOpen.get<bool>() && (hasFinished || row != "EndlessChallenge"); // which is for who has
    week.levels += visit.levels;
    week.visitsWithoutEnergy += visit.isOutOfEnergy;
    week.waits.Add(visit);
    waits.Add(visit);
    if (isSaturday) waitsOnSaturdays.Add(visit);
    week.arrivals += visit.arrivals.size();
    for (const Regular::Arrival& arrival : visit.arrivals)
    {
        popups.Add(arrival);
        if (isSaturday) popupsOnSaturdays.Add(arrival);
        if (arrival.levelsAway > 0) popupsOnReturns.Add(arrival);
        week.popups += arrival.popups.size();
        week.mostPopups = std::max(week.mostPopups, arrival.popups.size());
    }
}

// What he minds, once each.
std::vector<std::string> Life::Complain(const Regular::Diary& visit)
{
    std::vector<std::string> said = visit.complaints;
    constexpr int Reminders = 2; // are fine: nothing is won there yet, or it ends in three days, then tomorrow
    for (const Critic::Invitation& invitation : visit.invitations)
    {
        if (invitation.isGift) continue;
        const std::string words = invitation.event + ": " + invitation.words;
        if (const auto before = accepted.find(words); before != accepted.end() && ++before->second > Reminders)
            said.push_back("he is invited to what he takes part in, " + words);
        if (invitation.isAccepted) accepted.emplace(words, 0);
    }
    std::erase_if(said, [this](const std::string& complaint) { return !complaints.insert(complaint).second; });
    return said;
}

Json Life::EndWeek(int number, const Json& answer)
{
    Week ended = std::exchange(week, {});
    const double popups =
        static_cast<double>(ended.popups) / static_cast<double>(std::max<std::size_t>(1, ended.arrivals));
    return {{"week", number},
            {"place", answer["place"]},
            {"levels", ended.levels},
            {"coins", answer["coins"]},
            {"diamonds", answer["diamonds"]},
            {"energy", answer["energy"]},
            {"visits without energy", ended.visitsWithoutEnergy},
            {"popups", Rounded(popups)},
            {"most popups", ended.mostPopups},
            {"wait", NotExceededBy(50, ended.waits.ways)},
            {"longest wait", Rounded(ended.waits.longest)},
            {"memory", answer["memory"]}};
}

// What he should have met by now.
Json Life::Missed(bool isWholeYear) const
{
    constexpr int OftenEnough = 8; // visits
    Json missed = Json::array();
    const auto miss = [&missed](std::string_view name) {
        if (!std::ranges::count(exceptions, name)) missed.push_back(name);
    };
    for (const auto& [row, visits] : openFor)
        if (!met.contains(row) && (isWholeYear || visits >= OftenEnough)) miss(row);
    if (!isWholeYear) return missed;
    if (!hasFinished) missed.push_back("the last kitchen");
    constexpr int HighestStep = 2000;
    for (int step = 1; step < HighestStep; step++)
        if (const std::string_view name = MemberName(MembersOf(Enum_CD2_1_Guide_gt{}), step);
            !name.empty() && !lessons.contains(step))
            miss(name);
    return missed;
}

// ---- what chance has in store

// Holidays and rests come after a day on which he has played.
int DaysUntilNextVisit(Dice& dice)
{
    constexpr int HolidayChance = 1, RestChance = 15;
    if (dice.Happens(HolidayChance)) return dice.Between(14, 28);
    return dice.Happens(RestChance) ? dice.Between(2, 3) : 1;
}

struct PlannedVisit
{
    std::string line;      // the command
    bool isKilled = false; // in its middle
};

PlannedVisit DrawVisit(Dice& dice, bool isBadDay, bool pays)
{
    constexpr int LongestVisit = 7200, MostLevels = 12, DeathChance = 12, BuyChance = 10;
    const bool isKilled = dice.Happens(DeathChance) && !isBadDay;
    const int seed = dice.Between(1, 1'000'000);
    const int seconds = isKilled ? dice.Between(20, 900) : LongestVisit;
    const int levels = dice.Between(3, MostLevels);
    const bool buys = pays && dice.Happens(BuyChance);
    return {Format("visit {0} {1} {2} {3}{4}", seed, seconds, isBadDay ? MostLevels : levels,
                   isBadDay ? "badly" : "well", buys ? " buys" : ""),
            isKilled};
}
} // namespace

void StoryPlayer::Live(DriverLine& line)
{
    using namespace std::chrono;
    constexpr int DaysInAWeek = 7, DaysInAYear = 365, BadDayEvery = 6, Saturday = 6;
    constexpr std::size_t TooManyPopups = 3;
    constexpr double TooLong = 8; // seconds between two levels
    const int days = line.Int(0), failuresBefore = m_failures;
    const bool pays = line.Has(1);
    if (m_game) Restart(line);
    m_world.lessons = m_world.tips = true;
    m_world.popups = "all";
    const DateTime birthday = *DateTime::Parse(m_world.now, World::DatePattern);
    Dice dice(static_cast<unsigned>(m_options.world.seed));

    Life life;
    for (int day = 0, next = 0, visits = 0; day < days && !m_hasCrashed; day = next, visits++)
    {
        next = day + DaysUntilNextVisit(dice);
        m_world.now = (birthday + hours(24 * day) + minutes(dice.Between(0, 12 * 60))).ToText(World::DatePattern);
        m_world.uptime += 24.0 * 3600 * (next - day);
        // Also the first, as some lessons are for beginners' mistakes.
        const bool isBadDay = !life.hasFinished && visits % BadDayEvery == 0;
        const PlannedVisit visit = DrawVisit(dice, isBadDay, pays);
        const std::optional<Json> answer = PlayVisit(visit.line, visit.isKilled);
        if (!answer) continue;
        const Regular::Diary diary = nlohmann::json::parse((*answer)["diary"].get<std::string>());
        life.Add(diary, *answer, DateTime::Parse(m_step.place, World::DatePattern)->DayOfWeek() == Saturday);
        for (const std::string& complaint : life.Complain(diary))
            Print({{"date", m_step.place}, {"he minds", complaint}});
        life.balance.Add(day / DaysInAWeek + 1, diary, *answer);
        for (const auto& [popups, levelsAway] : diary.arrivals)
            if (popups.size() > TooManyPopups)
                Print({{"date", m_step.place}, {"popups", popups}, {"after levels of an event", levelsAway}});
        for (const auto& [waited, taps] : diary.waysOn)
            if (waited > TooLong) Print({{"date", m_step.place}, {"waited", Rounded(waited)}, {"taps", taps}});
        if (next / DaysInAWeek > day / DaysInAWeek || next >= days) Print(life.EndWeek(day / DaysInAWeek + 1, *answer));
    }
    Print({{"popups", life.popups.Report()},
           {"on Saturdays", life.popupsOnSaturdays.Report()},
           {"on returns from events", life.popupsOnReturns.Report()}});
    Print({{"waits", life.waits.Report()}, {"on Saturdays", life.waitsOnSaturdays.Report()}});
    Print(life.balance.Report());
    if (const Json missed = life.Missed(days >= DaysInAYear); !missed.empty())
        DriverLine::Fail("he has never met " + missed.dump());
    if (!life.complaints.empty()) DriverLine::Fail("there were things that he minds");
    if (m_failures > failuresBefore) DriverLine::Fail("not all of his visits went well");
}

std::optional<StoryPlayer::Json> StoryPlayer::PlayVisit(const std::string& visit, bool isKilled)
{
    std::optional<Json> answer;
    m_step = {visit, m_world.now};
    try
    {
        answer = RunInGame(visit);
        if (!isKilled) RunInGame("quit");
    }
    catch (const DriverLine::Failure& stuck)
    {
        answer.reset();
        Report(m_step, stuck.what());
        const std::string day = m_step.place.substr(0, m_step.place.find(' '));
        if (!m_hasCrashed) PlayStep({"picture stuck-" + day + ".png", m_step.place});
    }
    m_game.reset();
    ReportErrors();
    return answer;
}
