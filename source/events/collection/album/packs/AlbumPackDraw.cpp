// How the album's card packs are opened, and what they hold.

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "framework/core/ZQDebug.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/UserItems.h"

#include <algorithm>

namespace
{
using Cards = AlbumCollectionManager::Cards;

// An empty list gives 0, which CalculatePackResults takes for "no card". The index is valid only
// as long as the upper bound of Random::Int is exclusive.
int PickOne(const Cards& cards)
{
    return cards.empty() ? 0 : cards[Random::Int(0, static_cast<int>(cards.size()))]->id;
}

// A golden or a normal one, as wished. Any of them when there are none of that kind.
int PickOne(Cards cards, bool golden)
{
    // The partition moves the wished kind to the front, and others starts behind it. With one
    // golden card among four and golden wished, the other three are erased and that card is
    // certain; with none, others starts at the front and all four stay.
    const auto others = std::ranges::partition(cards, [golden](const auto* card) { return card->isGolden == golden; });
    if (others.begin() != cards.begin()) cards.erase(others.begin(), others.end());
    return PickOne(cards);
}
} // namespace

// ---- the player's packs

void AlbumCollectionManager::AddPack(Pack pack, int count) const { TheItems().AddItemCount(pack, count); }
int AlbumCollectionManager::GetPackCount(Pack pack) const { return TheItems().GetItemCount(pack); }

bool AlbumCollectionManager::ConsumePack(Pack pack, int count) const
{
    // All or nothing: when too few are held, the stock stays as it is.
    if (GetPackCount(pack) < count) return false;
    AddPack(pack, -count);
    return true;
}

AlbumCollectionManager::Packs AlbumCollectionManager::GetUserPackIds() const
{
    Packs packs;
    // One entry for each pack held, grouped by kind: two of the first kind and one of the second
    // give three entries. A count of zero adds none.
    for (const Pack pack : ZQPropHelper::GetAlbumPackPropsIds()) packs.insert(packs.end(), GetPackCount(pack), pack);
    return packs;
}

void AlbumCollectionManager::ClearUserPack() const
{
    for (const Pack pack : ZQPropHelper::GetAlbumPackPropsIds()) AddPack(pack, -GetPackCount(pack));
}

// ---- opening

std::vector<int> AlbumCollectionManager::OpenPack(Pack pack)
{
    // Looked up before the pack is spent, so a pack without a config costs the player nothing.
    const AlbumPackConfig* row = GetPackConfig(pack);
    if (!row)
    {
        ZQDebug::LogError(Format("找不到id={0}的卡包配置", static_cast<int>(pack)));
        return {};
    }
    if (!ConsumePack(pack, 1))
    {
        ZQDebug::LogError("卡包数量不足");
        return {};
    }
    // The whole pack is drawn before a card is added. The draw tells new cards by GetCardCount,
    // which must still show what the player had before this pack.
    const std::vector<int> drawn = CalculatePackResults(*row);
    for (const int id : drawn) AddCard(id, 1);
    ZQDebug::Log("获得卡牌:" + ZQStringExtensions::JoinIntList(drawn, ';'));
    return drawn;
}

// Leaves one copy of each listed card and turns the rest into stars, so three copies give up two.
// The ids that gave something up are returned in the order of the list; AlbumPackOpening takes
// them as the cards already owned.
std::vector<int> AlbumCollectionManager::ExchangeDuplicates(const std::vector<int>& cardIds)
{
    std::vector<int> exchanged;
    for (const int id : cardIds)
        if (const int copies = GetCardCount(id) - 1; copies > 0)
        {
            ExchangeCardForStars(id, copies);
            exchanged.push_back(id);
        }
    return exchanged;
}

// Returns the stars gained, or 0 when nothing was exchanged. The last copy can't be given away: of
// 3 owned, a request for 2 passes and one for 3 is logged and refused.
int AlbumCollectionManager::ExchangeCardForStars(int cardId, int count)
{
    PlayerCardData* card = FindCard(cardId);
    const int owned = card ? card->Count : 0;
    if (count > std::max(owned - 1, 0))
    {
        ZQDebug::LogError(Format("重复卡牌数量不足: cardId={0}, owned={1}, requested={2}", cardId, owned, count));
        return 0;
    }
    // A count of zero or less gets past the check above, even for a card that the player doesn't
    // have, and ends here without a log.
    if (!card || count < 1) return 0;
    card->Count -= count;
    SaveCardsData();
    // Two copies of a golden card of level 5 bring 2 * 10 = 20 stars.
    const int stars = count * GetCardExchangeStars(cardId);
    AddStars(stars);
    return stars;
}

// A copy is worth its level, and twice that if golden: level 4 gives 4 or 8. An unknown card gives
// 0.
int AlbumCollectionManager::GetCardExchangeStars(int cardId) const
{
    const AlbumCardConfig* card = GetCardConfig(cardId);
    if (!card) return 0;
    return card->isGolden ? card->cardLevel * 2 : card->cardLevel;
}

// ---- drawing

std::vector<int> AlbumCollectionManager::CalculatePackResults(const AlbumPackConfig& packConfig) const
{
    // Fills the pack in three passes: guaranteed cards, new cards, then cards by chance. Each draw
    // excludes what is already in drawn, so a pack never holds a card twice. With 5 cards, one
    // guaranteed that the player lacks and 2 new ones due, one more new card is drawn and 3 are
    // left to chance.
    std::vector<int> drawn;
    const auto add = [&drawn](int id) {
        if (id > 0) drawn.push_back(id);
        return id > 0;
    };
    // Can go below zero, as the guaranteed pass isn't limited by cardCount. The later passes then
    // add nothing.
    const auto slotsLeft = [&] { return packConfig.cardCount - static_cast<int>(drawn.size()); };

    for (const auto& [stars, count] : packConfig.GuaranteeDict())
        for (int i = 0; i < count; i++) add(DrawGuaranteeCardByStar(stars, packConfig, drawn));

    // Guaranteed cards that the player lacks count towards the new ones.
    auto newCards = std::ranges::count_if(drawn, [this](int id) { return GetCardCount(id) == 0; });
    for (; newCards < packConfig.newCardCount && slotsLeft() > 0; newCards++)
        if (!add(DrawLowestStarLevelNewCard(drawn))) break;

    // Counts attempts, not cards: a draw that finds nothing uses up its slot, so the loop ends
    // even when a level has run out, and the pack is then smaller.
    for (int slots = slotsLeft(); slots > 0; slots--)
        add(DrawCardByStarLevel(DrawStarLevelByProbability(packConfig.ProbabilityDict()), drawn));
    return drawn;
}

AlbumCollectionManager::Cards AlbumCollectionManager::CardsOfLevel(int cardLevel,
                                                                   const std::vector<int>& excludeCardIds) const
{
    const auto level = Tables().levels.find(cardLevel);
    if (level == Tables().levels.end()) return {};
    // A copy, as the cards are thinned out here and the table must stay whole.
    Cards cards = level->second;
    std::erase_if(cards, [&](const AlbumCardConfig* card) { return std::ranges::count(excludeCardIds, card->id) > 0; });
    return cards;
}

int AlbumCollectionManager::DrawGuaranteeCardByStar(int starLevel, const AlbumPackConfig& packConfig,
                                                    const std::vector<int>& excludeCardIds) const
{
    const AlbumPackConfig::Chances& chances = packConfig.GuaranteeGoldProbabilityDict();
    const auto chance = chances.find(starLevel);
    // A level without an entry asks for a normal card. With an entry of 0.25, a draw of 0.2 asks
    // for a golden one and 0.3 for a normal one; PickOne falls back to the other kind if need be.
    const bool golden = chance != chances.end() && Random::Float() < chance->second;
    return PickOne(CardsOfLevel(starLevel, excludeCardIds), golden);
}

int AlbumCollectionManager::DrawLowestStarLevelNewCard(const std::vector<int>& excludeCardIds) const
{
    if (IsAllSetsComplete()) return 0; // it is remembered, so a full album costs no search
    for (const auto& [level, all] : Tables().levels)
    {
        // The cards drawn so far aren't in the collection yet, so GetCardCount alone would let the
        // same new card come twice.
        Cards cards = CardsOfLevel(level, excludeCardIds);
        std::erase_if(cards, [this](const AlbumCardConfig* card) { return GetCardCount(card->id) > 0; });
        if (!cards.empty()) return PickOne(cards);
    }
    return 0;
}

int AlbumCollectionManager::DrawStarLevelByProbability(const AlbumPackConfig::Chances& probabilities)
{
    if (probabilities.empty())
    {
        ZQDebug::LogWarning("概率配置为空，返回默认1星普通卡");
        return 1;
    }
    const double draw = Random::Float();
    double sum = 0;
    // Adds up the chances until they exceed the draw. With 0.5, 0.3 and 0.2 a draw of 0.6 passes
    // the first sum, 0.5, and stops at 0.8, the second key. An entry with no chance can't be hit,
    // as the comparison is strict.
    for (const auto& [key, chance] : probabilities)
        if (draw < (sum += chance)) return key;
    const int lowest = probabilities.begin()->first;
    ZQDebug::LogWarning(Format("概率总和不足1.0，返回默认配置：{0}", lowest));
    return lowest;
}

int AlbumCollectionManager::DrawCardByStarLevel(int starLevel, const std::vector<int>& excludeCardIds) const
{
    // A key above GoldenKey stands for a golden card whose level is the difference: GoldenKey + 4
    // is a golden card of level 4. Other keys are the level itself.
    const bool golden = starLevel > AlbumPackConfig::GoldenKey;
    const int cardLevel = golden ? starLevel - AlbumPackConfig::GoldenKey : starLevel;
    return PickOne(CardsOfLevel(cardLevel, excludeCardIds), golden);
}
