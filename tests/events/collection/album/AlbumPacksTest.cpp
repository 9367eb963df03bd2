/*
 * Checks the card packs by drawing from them many times. One test compares the drawn cards with
 * each pack's own table of guarantees and chances; the other plays whole albums, week by week, and
 * counts the sets that two kinds of player fill. In such a game, reward rows turn into packs,
 * packs into cards, spare cards into stars and stars into chests, all kept in the one manager
 * behind TheAlbum(), so each player has to start from ResetAllData.
 */
#include "engine/base/Random.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/passes/daily_tasks/DailyTaskConfig.h"
#include "events/passes/golden_ticket/GoldenTicketRewardConfig.h"
#include "events/races/ranking/RankingRewardConfig.h"
#include "player/PlayerTest.h"
#include "player/rewards/ZQPropHelper.h"

namespace
{
using Pack = AlbumCollectionManager::Pack;
using Chances = AlbumPackConfig::Chances;

class AlbumPacksTest : public PlayerTest
{
protected:
    // A fixed seed makes the statistics below come out the same in each run, so a failure can be
    // repeated.
    AlbumPacksTest() { Random::Seed(7); }

    // The key of the chance table: the stars, plus GoldenKey for a golden card. Taking it modulo
    // 100 gives the stars back as long as GoldenKey is a multiple of 100.
    static int KeyOf(int cardId)
    {
        const AlbumCardConfig* card = TheAlbum().GetCardConfig(cardId);
        return card->cardLevel + (card->isGolden ? AlbumPackConfig::GoldenKey : 0);
    }
    static void OwnEverything()
    {
        for (const AlbumCardConfig* card : TheAlbum().AllCardConfig()) TheAlbum().AddCard(card->id, 1);
    }

    // The packs among these rows' rewards.
    template <class Row>
    static void Win(const std::function<bool(const Row&)>& isReached)
    {
        // No row is marked as taken, so the same rows pay again at the next call, as they would in
        // a new week.
        for (const Row& row : AddressableAssetManager::Instance().GetRows<Row>())
            for (const auto& [item, count] : row.PropsDictionary())
                if (ZQPropHelper::IsAlbumPackProp(item) && isReached(row)) TheAlbum().AddPack(item, count);
    }
    // How far a player gets on average: in the week's tasks and races, and in the month's pass, whose free track they have.
    struct Habits
    {
        int taskScore, raceScore, passLevel;
    };
    static void PlayWeek(const Habits& habits, bool isMonthsEnd)
    {
        Win<DailyTaskConfig>([&](const auto& row) { return row.IsGiftBox() && row.taget <= habits.taskScore; });
        Win<RankingRewardConfig>([&](const auto& row) { return row.target > 0 && row.target <= habits.raceScore; });
        if (isMonthsEnd)
            Win<GoldenTicketRewardConfig>([&](const auto& row) {
                return row.acitivtyId == 1001 && !row.IsPaid() && row.level <= habits.passLevel;
            });
    }
    static void OpenAllPacks()
    {
        // One chest is bought at a time, and the packs are looked at again after each, since a
        // chest may bring more of them. The loop ends when the stars no longer pay for one.
        const AlbumChestConfig& chest = *TheAlbum().GetChestConfigByLevel(2);
        do
            for (const Pack pack : TheAlbum().GetUserPackIds())
                TheAlbum().ExchangeDuplicates(TheAlbum().OpenPack(pack));
        while (TheAlbum().BuyChest(chest));
    }
    // The sets that such a player has filled by the album's end, of both phases.
    static int FilledSets(const Habits& habits)
    {
        // A month ends in weeks 4, 8 and so on up to 24, so the pass pays six times in an album.
        constexpr int Weeks = 26, WeeksInAMonth = 4;
        TheAlbum().ResetAllData();
        TheAlbum().OpenAlbum("AlbumCollection_Spring");
        int filled = 0;
        for (int week = 1; week <= Weeks; week++)
        {
            PlayWeek(habits, week % WeeksInAMonth == 0);
            OpenAllPacks();
            for (const int set : TheAlbum().GetCompletedUnclaimedSetIds())
                filled += TheAlbum().ClaimSet(set).has_value();
            // The sets are claimed first, because the second phase starts their count afresh and
            // would take the unclaimed ones along.
            if (TheAlbum().ClaimAlbum()) TheAlbum().BeginSecondPhase();
        }
        return filled;
    }
};

TEST_F(AlbumPacksTest, HoldWhatTheirTablePromises)
{
    constexpr int PacksOfAKind = 20000;
    OwnEverything();
    for (const AlbumPackConfig& pack : TheAlbum().PackConfigs())
    {
        int guaranteed = 0, wrongSize = 0, doubles = 0, broken = 0;
        for (const auto& [stars, count] : pack.GuaranteeDict()) guaranteed += count;
        std::map<int, int> drawn;
        for (int i = 0; i < PacksOfAKind; i++)
        {
            std::vector<int> cards = TheAlbum().CalculatePackResults(pack);
            wrongSize += std::ssize(cards) != pack.cardCount;
            // Gold doesn't matter for a guarantee, and more cards than promised are fine, as the
            // free ones may have the same stars.
            for (const auto& [stars, count] : pack.GuaranteeDict())
                broken += std::ranges::count(cards, stars, [](int id) { return KeyOf(id) % 100; }) < count;
            // The guaranteed cards come first in the result, so the free ones start at this index.
            // With five cards and one guarantee, indices 1 to 4 are tallied, and free below is
            // 20000 * 4 = 80000.
            for (std::size_t at = guaranteed; at < cards.size(); at++) drawn[KeyOf(cards[at])]++;
            // adjacent_find sees equal neighbours only, hence the sorting. It has to come after
            // the tally, which needs the order of drawing.
            std::ranges::sort(cards);
            doubles += std::ranges::adjacent_find(cards) != cards.end();
        }
        EXPECT_EQ((std::array{wrongSize, doubles, broken}), (std::array{0, 0, 0})) << pack.id;

        const double free = static_cast<double>(PacksOfAKind) * (pack.cardCount - guaranteed);
        double sum = 0;
        for (const auto& [key, chance] : pack.ProbabilityDict())
        {
            // The standard deviation of a share among that many draws. For a chance of 0.25 and
            // 80000 draws it is about 0.0015, so the share may be off by about 0.006.
            const double deviation = std::sqrt(chance * (1 - chance) / free);
            EXPECT_NEAR(drawn[key] / free, chance, 4 * deviation) << pack.id << " key " << key;
            sum += chance;
        }
        EXPECT_NEAR(sum, 1, 1e-9) << pack.id;
    }
}

TEST_F(AlbumPacksTest, FillMostSetsForAUsualPlayerAndAllForAKeenOne)
{
    constexpr int Players = 10, AllSets = 12;
    constexpr Habits Usual{.taskScore = 330, .raceScore = 200, .passLevel = 25},
        Keen{.taskScore = 520, .raceScore = 600, .passLevel = 35};
    std::vector<int> usual, keen;
    // The players aren't seeded one by one: they differ because the random sequence runs on from
    // one to the next. A change in the number of draws therefore alters the players that follow,
    // too.
    for (int player = 0; player < Players; player++)
    {
        usual.push_back(FilledSets(Usual));
        keen.push_back(FilledSets(Keen));
    }
    std::ranges::sort(usual);
    // Of ten sorted results this is the sixth, so at least five usual players fill seven sets or
    // more. The last one is the luckiest player.
    EXPECT_GT(usual[Players / 2], AllSets / 2);
    EXPECT_LT(usual.back(), AllSets) << "something is left for the keen ones";
    EXPECT_GE(std::ranges::count(keen, AllSets), Players - 1);
}
} // namespace
