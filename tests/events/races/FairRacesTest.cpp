/*
 * Plays the races against the game's own opponents and checks that an ordinary cook has a fair
 * chance and that the prizes can be had. Play simulates a whole race on the shared ZQLocRank: it
 * starts the board, moves it on level by level, adds the scores and reads the final rank. The
 * parameterized tests run for all rows of the races table, and the delivery races on boards 1001
 * to 1003 have tests of their own. Results are judged over many seeds, and the seed is set before
 * a race starts so that a failure can be repeated.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Random.h"
#include "events/ladders/star_chef/EndlessChallengeRankingManager.h"
#include "events/races/ranking/ZQLocRank.h"
#include "player/PlayerTest.h"
#include "ui/language/ZQLanguageManager.h"

namespace
{
// How the usual cook plays a race: five levels of six are won.
struct Race
{
    const char* name;
    // The board is the rankID of the prizes and the id of the row in CDRank.
    int board, participants, days, levelsADay;
    // Time from one level to the next; the sprint's eight levels at 210 seconds take 28 minutes.
    TimeSpan perLevel;
    int (*score)(int streak, bool isAfterALoss); // of a won level
    int leastPaid = 0;                           // score, whatever the rank
};

// GoogleTest finds this by the namespace of Race, so it has to stay beside it. Without it a
// failure would print the parameter as raw bytes.
void PrintTo(const Race& race, std::ostream* out) { *out << race.name; }

// The upper bound of Random::Int is not included, so 16 and 31 give 16 to 30. In the tennis match
// a streak of 1, 2, 3, 4 and 5 or more wins scores 1, 5, 10, 20 and 100.
constexpr Race races[] = {
    {"CookingCompetition", 3001, 50, 4, 8, std::chrono::hours(1), [](int, bool) { return Random::Int(16, 31); }},
    {"LightningSprint", 4001, 5, 1, 8, std::chrono::seconds(210),
     [](int, bool isAfterALoss) { return isAfterALoss ? 5 : 10; }},
    {"TennisMatch", 6001, 50, 3, 8, std::chrono::hours(1),
     [](int streak, bool) { return std::array{1, 5, 10, 20, 100}[std::min<std::size_t>(streak, 5) - 1]; }},
    {"SeasonForPoints", 5001, 50, 147, 1, std::chrono::hours(1), [](int, bool) { return Random::Int(150, 520); }},
    {"SeasonForWins", 5002, 50, 147, 1, std::chrono::hours(1), [](int streak, bool) { return std::min(streak, 5); }},
    {"StarChefShow", 7001, 50, 7, 8, std::chrono::hours(1), [](int, bool) { return Random::Int(1, 5); },
     EndlessChallengeRankingManager::LeastBadgesPaid},
};

// With the game's own boards.
class FairRacesTest : public PlayerTest, public testing::WithParamInterface<Race>
{
protected:
    FairRacesTest() { LoadTables({"CDRank", "CDRankC", "RankingRewardConfig"}); }

    struct Result
    {
        int rank = 0;
        bool isPaid = false;
        int lowestPaidScore = 0; // of the opponents: what the last rank with a prize took
    };
    static Result Play(const Race& race)
    {
        constexpr DateTime Start{2026, 1, 5};
        ZQLocRank& boards = ZQLocRank::Instance();
        boards.StartRank(race.board, {}, ZQLocRank::Begins::Now, Start, Start);
        int streak = 0, losses = 0;
        for (int day = 0; day < race.days; day++)
            for (int level = 1; level <= race.levelsADay; level++)
            {
                // Asking for the board brings the opponents up to the time of this level, before
                // its score is added. With an hour per level, level 3 of the second day is 27
                // hours after the start.
                boards.GetRank(race.board, Start + std::chrono::days(day) + level * race.perLevel);
                // One of the six values 0 to 5 is a loss.
                if (Random::Int(0, 6) == 0)
                    streak = 0, losses++;
                else
                    boards.AddScore(race.board, race.score(++streak, std::exchange(losses, 0) > 0));
            }
        boards.SetRankCompleted(race.board);
        const ZQLocRankData& board = *boards.GetRank(race.board, Start + std::chrono::days(race.days));
        // Has to be at least 1, as the opponents' list is read at lastPaid - 1 below.
        const int lastPaid = LastRankPaid(race.board), rank = board.Player()->Rank;
        return {rank, rank <= lastPaid && board.Player()->Score >= race.leastPaid,
                board.RankList[static_cast<std::size_t>(lastPaid - 1)].Score};
    }
    // The largest RankLow among the board's rank prizes, or 0 if it has none. Rows with another
    // RewardType, such as milestones, don't count.
    static int LastRankPaid(int board)
    {
        int last = 0;
        for (const RankingRewardConfig& row : AddressableAssetManager::Instance().GetRows<RankingRewardConfig>())
            if (row.rankID == board && row.RewardType == Enum_RankingRewardConfig_RewardType::RankReward)
                last = std::max(last, row.RankLow());
        return last;
    }
};

TEST_P(FairRacesTest, TheUsualCookMostlyEndsInTheUpperThirdIsPaidAndSometimesWins)
{
    constexpr int Races = 60;
    int upperThird = 0, won = 0, paid = 0, ranksWithoutPay = 0;
    for (int seed = 0; seed < Races; seed++)
    {
        Random::Seed(static_cast<std::uint64_t>(seed));
        const auto [rank, isPaid, lowestPaidScore] = Play(GetParam());
        paid += isPaid;
        // Two points of slack: with a least score of 10, an opponent's 8 at the last paid rank
        // would still pass, but 7 would be counted.
        ranksWithoutPay += lowestPaidScore < GetParam().leastPaid - 2;
        won += rank == 1;
        // A third, rounded up: the first 17 of 50, or the first 2 of 5.
        upperThird += rank <= (GetParam().participants + 2) / 3;
    }
    EXPECT_GT(upperThird, Races / 2);
    EXPECT_GT(paid, Races * 2 / 3);
    EXPECT_EQ(ranksWithoutPay, 0) << "who reaches a rank with a prize must also have the score that is paid";
    EXPECT_GT(won, 0);
    EXPECT_LT(won, Races / 2);
}

// A rank is paid after the race, when a hunt that its page knew of may have ended, or another begun.
TEST_P(FairRacesTest, NoFinalRankPaysTicketsOfAHunt)
{
    using enum Props::Item;
    for (const RankingRewardConfig& row : AddressableAssetManager::Instance().GetRows<RankingRewardConfig>())
        if (row.rankID == GetParam().board && row.RewardType == Enum_RankingRewardConfig_RewardType::RankReward)
            for (const auto ticket : {TreasureCopperTicket, TreasureSilverTicket, TreasureGoldTicket})
                EXPECT_EQ(row.PropsDictionary().Count(ticket), 0) << row.id;
}

// Else who looks once near the end would get a worse prize than the page has shown.
TEST_P(FairRacesTest, NobodyRisesInTheLastHalfMinute)
{
    constexpr DateTime Start{2026, 1, 5};
    const int board = GetParam().board;
    const auto scores = [board](DateTime time) {
        std::vector<int> all;
        for (const ZQLocRankDataAI& row : ZQLocRank::Instance().GetRank(board, time)->RankList)
            all.push_back(row.Score);
        return all;
    };
    const auto boards = AddressableAssetManager::Instance().GetRows<CDRank>();
    // The board must be in CDRank, since the row found is used without a check.
    const DateTime end = Start + std::ranges::find(boards, board, &CDRank::id)->Duration();
    ZQLocRank::Instance().StartRank(board, {}, ZQLocRank::Begins::Now, Start, Start);
    // Read in the order of time and kept, because the second reading moves the same board on to
    // its end.
    const std::vector<int> seen = scores(end - std::chrono::seconds(30));
    EXPECT_EQ(scores(end), seen);
}

// Runs the three TEST_P tests once for each row, so a race added to the table is tested without
// further code.
INSTANTIATE_TEST_SUITE_P(Races, FairRacesTest, testing::ValuesIn(races));

// A race against couriers who don't move all day is none.
TEST_F(PlayerTest, TheCouriersOfTheDeliveryRaceAreOnTheirWayAfterHalfADay)
{
    constexpr DateTime Start{2026, 1, 5};
    constexpr int Races = 20;
    LoadTables({"CDRank", "CDRankC"});
    for (const int board : {1001, 1002, 1003})
    {
        int onTheirWay = 0;
        for (int seed = 0; seed < Races; seed++)
        {
            Random::Seed(static_cast<std::uint64_t>(seed));
            ZQLocRank::Instance().StartRank(board, {}, ZQLocRank::Begins::Now, Start, Start);
            const ZQLocRankData& data = *ZQLocRank::Instance().GetRank(board, Start + std::chrono::hours(12));
            // Looks at the first opponent in the list; in more than 10 of the 20 races it must
            // have scored by noon.
            onTheirWay += data.RankList.front().Score > 0;
            EXPECT_EQ(ZQLocRank::Instance().State(board, Start + std::chrono::hours(12)), ZQLocRankState::Running);
        }
        EXPECT_GT(onTheirWay, Races / 2) << board;
    }
}

// The clock beside it is the event's.
TEST_F(PlayerTest, TheInvitationToEachDeliveryRaceSaysHowLongItLasts)
{
    // The texts follow one another in the order of the boards: board 1001 has this one, 1003 the
    // one two further on.
    constexpr int FirstInvitation = 9303191;
    LoadTables({"CDRank"});
    ZQLanguageManager::Instance().Init();
    const auto boards = AddressableAssetManager::Instance().GetRows<CDRank>();
    for (const int race : {0, 1, 2})
    {
        const auto hours = std::ranges::find(boards, 1001 + race, &CDRank::id)->Duration() / std::chrono::hours(1);
        const std::string text = ZQLanguageManager::Instance().GetLanString(FirstInvitation + race);
        // The number and the word are joined by a no-break space; a text with a plain space would
        // fail.
        EXPECT_NE(text.find(std::to_string(hours) + "\u00a0hours"), std::string::npos) << text;
    }
}
} // namespace
