#include "engine/base/Random.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "player/PlayerTest.h"

#include <set>

namespace
{
using Pack = AlbumCollectionManager::Pack;
using Chances = AlbumPackConfig::Chances;

class AlbumPacksTest : public PlayerTest
{
protected:
    AlbumPacksTest() { Random::Seed(7); }

    static int KeyOf(int cardId)
    {
        const AlbumCardConfig* card = TheAlbum().GetCardConfig(cardId);
        return card->cardLevel + (card->isGolden ? AlbumPackConfig::GoldenKey : 0);
    }
    static void OwnEverythingBut(const std::set<int>& missing)
    {
        for (const AlbumCardConfig* card : TheAlbum().AllCardConfig())
            if (!missing.contains(card->id)) TheAlbum().AddCard(card->id, 1);
    }
};

TEST_F(AlbumPacksTest, HoldWhatTheirTablePromises)
{
    constexpr int PacksOfAKind = 20000;
    OwnEverythingBut({});
    for (const AlbumPackConfig& pack : TheAlbum().PackConfigs())
    {
        int guaranteed = 0, wrongSize = 0, doubles = 0, broken = 0;
        for (const auto& [stars, count] : pack.GuaranteeDict()) guaranteed += count;
        std::map<int, int> drawn;
        for (int i = 0; i < PacksOfAKind; i++)
        {
            const std::vector<int> cards = TheAlbum().CalculatePackResults(pack);
            wrongSize += std::ssize(cards) != pack.cardCount;
            doubles += std::set(cards.begin(), cards.end()).size() != cards.size();
            for (const auto& [stars, count] : pack.GuaranteeDict())
                broken += std::ranges::count(cards, stars, [](int id) { return KeyOf(id) % 100; }) < count;
            for (std::size_t at = guaranteed; at < cards.size(); at++) drawn[KeyOf(cards[at])]++;
        }
        EXPECT_EQ((std::array{wrongSize, doubles, broken}), (std::array{0, 0, 0})) << pack.id;

        const double free = static_cast<double>(PacksOfAKind) * (pack.cardCount - guaranteed);
        double sum = 0;
        for (const auto& [key, chance] : pack.ProbabilityDict())
        {
            const double deviation = std::sqrt(chance * (1 - chance) / free);
            EXPECT_NEAR(drawn[key] / free, chance, 4 * deviation) << pack.id << " key " << key;
            sum += chance;
        }
        EXPECT_NEAR(sum, 1, 1e-9) << pack.id;
    }
}
} // namespace
