#include "remote/PlaysStories.h"

#include <map>
#include <regex>

namespace
{
struct Absence
{
    const char *what, *save, *visits; // between the player's last day in the events and their next start
};
void PrintTo(const Absence& absence, std::ostream* out) { *out << absence.what; }

// What may differ from a newcomer's save, as "store key=value". All else is an event's.
constexpr const char* exceptions[] = {
    // How far the player has come, and what is his.
    "umapdata|ud_fight|u10|k\\.119|Avatar|User|FDD_|ach_|Statistics|ustats.ndb (21|9101)|sound_value",
    // Gifts that come once or each day, offers and ads.
    "ud.ndb AwardObtain|NoviceAward|LastDisplayAward|DAILY_AWARD|LuckWheel|KEY_USER_REWARD|FreeObtain",
    "DisplayPrefix|NewRestaurant|GiftManager|KEY_LAST_[GPS]|LAST_KEY|NOADS|KEY_REMOVE|_EXIT_",
    // Times of the schedule's rows: which of them run is compared.
    "Prefix14|KeyPopPrefix",
    // Drawn by chance.
    "任务|KEY_DM_COLOR_TARGET|KEY_ENDLESS_F[WK]|ZQLocRank.ndb (?!\\d+\\.(p\\.s|state)=)",
    // Holds its first value, or is replaced as the event begins.
    "NormalLevelScoreKey=10$|DifficultLevelScoreKey=30$|MULTIPLE_LEVEL=1$|FLOAT_REDDOT=true$",
    "ustats.ndb 23(02|06|10)=1$|BOARD_OPEN_TIME|ZQLocRank.ndb 100|PIGGYBANK_IN_SALE",
    // The month for which a pass was paid; the yacht's next kitchen, and its invitation, which comes once.
    "GoldenTicketPaid|ustats.ndb 9020|KEY_POPUP_DISPLAYED",
    // Who has joined a tennis match takes part in the next.
    "KEY_TENNIS_STARTED",
};
bool MayDiffer(const std::string& value)
{
    return std::ranges::any_of(exceptions, [&](const char* one) { return std::regex_search(value, std::regex(one)); });
}

// A player who was in the middle of his events comes back, and finds them as somebody does who has never seen one. An event is covered
// if one of these saves has it in progress.
class SecondYearTest : public PlaysStories, public testing::WithParamInterface<Absence>
{
protected:
    using Values = std::map<std::string, std::string>;

    // Which rows of the schedule run, and what is stored, once each event has begun again.
    Values Begin(const TemporaryFolder& player, const std::string& before)
    {
        const bool hasPassed = Play(before + R"(
            include shared/clocks/visit.txt "2028-02-02 09:00:00"
            include shared/clocks/visit.txt "2028-02-04 09:00:00"
            include shared/clocks/visit.txt "2028-02-11 09:00:00"
            install packs
            include shared/to_season.txt
            see schedule
            restart
            see stores)",
                                    {.world = {.now = "2027-02-10 19:00:00"}, .dataFolder = player.Path()});
        EXPECT_TRUE(hasPassed) << output;
        Values values;
        std::istringstream lines(output);
        for (std::string text; std::getline(lines, text);)
        {
            const auto line = nlohmann::json::parse(text);
            if (line.contains("available")) values[line["name"]] = line["available"].dump();
            if (line.contains("store"))
                values[line["store"].get<std::string>() + " " + line["key"].get<std::string>()] = line["value"];
        }
        return values;
    }
    // Zero and false are read like nothing. Of a moment only the day counts.
    static std::string Read(const Values& values, const std::string& name)
    {
        constexpr std::size_t Moment = 14, Day = 8; // "20280211090002"
        const auto found = values.find(name);
        if (found == values.end() || found->second == "0" || found->second == "false") return "";
        return found->second.size() == Moment ? found->second.substr(0, Day) : found->second;
    }
};
} // namespace

TEST_P(SecondYearTest, EventsBeginAsTheFirstTime)
{
    static const Values expected = Begin(TemporaryFolder(), "returning-player\nreach 2 1 40 3");
    const TemporaryFolder player;
    Unpack(GetParam().save, player.Path());
    const Values found = Begin(player, std::string("reach 2 1 40 3\n") + GetParam().visits);

    Values all = found;
    all.insert(expected.begin(), expected.end());
    for (const auto& [name, value] : all)
        if (Read(found, name) != Read(expected, name) && !MayDiffer(name + "=" + Read(found, name)))
            ADD_FAILURE() << name << " is " << Read(found, name) << ", and at first " << Read(expected, name);
}

INSTANTIATE_TEST_SUITE_P(
    All, SecondYearTest,
    testing::Values(
        Absence{"a year", "1.3.0/all_events", ""},
        Absence{"the season's end was seen", "1.2.0/all_events",
                R"(include shared/clocks/visit.txt "2027-06-04 09:00:00")"},
        Absence{"a month after its end", "1.2.0/all_events",
                R"(include shared/clocks/visit.txt "2027-07-05 09:00:00")"},
        Absence{"a year, and the server's time comes late", "1.3.0/all_events",
                "include shared/clocks/offline_visit.txt \"2028-02-02 09:00:00\"\nanswers time ok\npause 61\nrun 2"},
        // The show only ends when it is made to: on the day of this visit. The sprint is settled once a level was played.
        Absence{"the races' and the show's ends were seen", "1.3.1/killed", R"(
            set ud.ndb ActivityFinishedTimestampPrefix1400028 long 1830067200
            set ud.ndb ActivityFinishedKeyPrefix1400028 bool true
            include shared/clocks/visit.txt "2027-12-29 09:00:00"
            tap TreasureQuestMainPage/UI/btn_close
            wait 3 TreasureQuestExitTips/Bg/btn_confirm
            run 1
            tap TreasureQuestExitTips/Bg/btn_confirm
            arrive 20
            include shared/give_up_level.txt 1 1 5
            arrive 20)"}));
