// How the album finds its rows.

#include "config/AddressableAssetManager.h"
#include "events/collection/album/AlbumCollectionManager.h"

#include <algorithm>

namespace
{
template <class Row>
std::span<const Row> Rows()
{
    return AddressableAssetManager::Instance().GetRows<Row>();
}

// Scans the rows in table order and returns the first whose column equals the value, or null. The
// pointer leads into the table itself, so it is good only as long as the table's rows are.
template <class Row, class Column, class Value>
const Row* Find(std::span<const Row> rows, Column column, const Value& value)
{
    const auto row = std::ranges::find(rows, value, column);
    return row == rows.end() ? nullptr : &*row;
}
} // namespace

// Builds the index once. The set table's pointer doubles as the mark that this is done; until that
// table is loaded, callers get an empty index and the next call tries again.
const AlbumCollectionManager::TableIndex& AlbumCollectionManager::Tables() const
{
    const AddressableAssetManager& tables = AddressableAssetManager::Instance();
    if (m_tables.setTable || !tables.GetAssets<AlbumSetConfig>()) return m_tables;

    // Holding the tables here keeps their rows alive, since the maps below store bare pointers to
    // them.
    m_tables.cardTable = tables.GetAssets<AlbumCardConfig>();
    m_tables.setTable = tables.GetAssets<AlbumSetConfig>();
    for (const AlbumCardConfig& card : Rows<AlbumCardConfig>()) m_tables.cards[card.id] = &card;
    // Goes through the map rather than the table, so cards come in ascending id, and every set's
    // and level's list is sorted without a further step. If an id occurs twice, only its last row
    // is seen.
    for (const auto& [id, card] : m_tables.cards)
    {
        m_tables.sets[card->setId].push_back(card);
        m_tables.levels[card->cardLevel].push_back(card);
    }
    for (const AlbumSetConfig& set : m_tables.setTable->data) m_tables.setRows.push_back(&set);
    std::ranges::sort(m_tables.setRows, {}, &AlbumSetConfig::id);
    for (const AlbumNameMap& row : Rows<AlbumNameMap>())
    {
        // A row with a card id names that card, even if it has a set id too. Names of sets come
        // from the same cardName column.
        if (row.cardId != 0)
            m_tables.cardNames[{row.activityName, row.cardId}] = row.cardName;
        else if (row.setId != 0)
            m_tables.setNames[{row.activityName, row.setId}] = row.cardName;
    }
    return m_tables;
}

const AlbumCardConfig* AlbumCollectionManager::GetCardConfig(int cardId) const
{
    const auto card = Tables().cards.find(cardId);
    return card == Tables().cards.end() ? nullptr : card->second;
}

// Null also for a card that exists in another set, so callers can use it to test whether a card
// belongs to a set.
const AlbumCardConfig* AlbumCollectionManager::GetCardConfig(int setId, int cardId) const
{
    const AlbumCardConfig* card = GetCardConfig(cardId);
    return card && card->setId == setId ? card : nullptr;
}

const AlbumCollectionManager::Cards& AlbumCollectionManager::GetCardConfigs(int setId) const
{
    // Gives an unknown set something to refer to, as the result is a reference; GetSetProgress
    // then counts 0 of 0.
    static const Cards none;
    const auto set = Tables().sets.find(setId);
    return set == Tables().sets.end() ? none : set->second;
}

std::span<const AlbumPackConfig> AlbumCollectionManager::PackConfigs() const { return Rows<AlbumPackConfig>(); }
std::span<const AlbumChestConfig> AlbumCollectionManager::ChestConfigs() const { return Rows<AlbumChestConfig>(); }
std::span<const AlbumGiftBagConfig> AlbumCollectionManager::GiftBagConfigs() const
{
    return Rows<AlbumGiftBagConfig>();
}

const AlbumSetConfig* AlbumCollectionManager::GetSetConfig(int setId) const
{
    return Find(Rows<AlbumSetConfig>(), &AlbumSetConfig::id, setId);
}
const AlbumPackConfig* AlbumCollectionManager::GetPackConfig(Pack pack) const
{
    // The pack's enum value is the id of its row, so the two must be kept in step.
    return Find(PackConfigs(), &AlbumPackConfig::id, static_cast<int>(pack));
}
const AlbumPackConfig* AlbumCollectionManager::GetPackConfigByLevel(int starLevel) const
{
    return Find(PackConfigs(), &AlbumPackConfig::level, starLevel);
}
const AlbumChestConfig* AlbumCollectionManager::GetChestConfig(int chestId) const
{
    return Find(ChestConfigs(), &AlbumChestConfig::id, chestId);
}
const AlbumChestConfig* AlbumCollectionManager::GetChestConfigByLevel(int level) const
{
    return Find(ChestConfigs(), &AlbumChestConfig::chestLevel, level);
}

namespace
{
// The album's name is half of the key, so one card or set id can have a different text in each
// album.
int NameIn(const std::map<std::pair<std::string, int>, int>& names, const std::string& album, int id)
{
    const auto name = names.find({album, id});
    return name == names.end() ? 0 : name->second;
}
} // namespace

int AlbumCollectionManager::GetCardName(int cardId) const
{
    return NameIn(Tables().cardNames, CurrentActivityName(), cardId);
}
int AlbumCollectionManager::GetSetName(int setId) const
{
    return NameIn(Tables().setNames, CurrentActivityName(), setId);
}

int AlbumCollectionManager::GetAlbumName(std::string_view activityName, int phase)
{
    // Phase 1 takes the first title, and any other number the second. An unknown album gets its
    // titles from GetAlbumInfo's fallback.
    return GetAlbumInfo(activityName).titles[phase == 1 ? 0 : 1];
}
