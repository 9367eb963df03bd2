/*
 * Puts the one shared album into known states, replacing whatever it held. Fill does the common
 * work: it resets the album, opens it by name, makes its schedule row run and hands out cards set
 * by set. The stages differ in the number of full sets, the share of the others and the extras
 * added afterwards.
 */
#include "events/collection/album/pages/AlbumSamples.h"

#include "events/collection/album/AlbumCollectionManager.h"
#include "popups/schedule/PopupManager.h"

namespace
{
// `share` of each set's cards, but all of the first `fullSets` sets.
void Fill(int fullSets, float share, const char* album = AlbumCollectionManager::Spring)
{
    TheAlbum().ResetAllData();
    TheAlbum().SetOpenedAlbumActivityName(album);
    AlbumSamples::RunningRow(album);
    for (const AlbumSetConfig* set : TheAlbum().SetConfigs())
    {
        const auto& cards = TheAlbum().GetCardConfigs(set->id);
        // Counts down across the sets: with fullSets at 1, the first set sees 1 and is full, and
        // later ones see 0 or less.
        const bool isFull = fullSets-- > 0;
        const auto count = isFull ? cards.size() : static_cast<std::size_t>(share * static_cast<float>(cards.size()));
        // Cards are given from the end of the set. For 9 cards and a share of 0.6, 5.4 is cut to
        // 5, so indices 8 down to 4 are owned and the first four are missing.
        for (std::size_t index = 0; index < count; index++) TheAlbum().AddCard(cards[cards.size() - 1 - index]->id, 1);
    }
}

void FillHalf(const char* album)
{
    constexpr int SomeStars = 260;
    Fill(/*fullSets=*/1, 0.6f, album);
    // Other sets keep their new marks, so both kinds can be seen.
    TheAlbum().SetSetCardsNotNew(1);
    TheAlbum().GetSetConfig(1)->SetRewardObtained(); // else the map pays it
    TheAlbum().AddStars(SomeStars);
}
} // namespace

PopupDataConfig* AlbumSamples::RunningRow(const char* album)
{
    PopupDataConfig* row = PopupManager::Instance().GetPopupDataConfigByResourceName(album);
    if (!row) return nullptr;
    for (std::string* limit : {&row->availableDate, &row->expireDate, &row->availableLevel}) limit->clear();
    row->enterFightCount = 0;
    row->count_down = 20 * 24;
    return row;
}

Task<> AlbumSamples::InTheMiddle()
{
    FillHalf(AlbumCollectionManager::Spring);
    co_return;
}

Task<> AlbumSamples::InTheSecondSummer()
{
    FillHalf(AlbumCollectionManager::Summer);
    TheAlbum().SetCurrentAlbumId(AlbumCollectionManager::SecondPhase);
    co_return;
}

Task<> AlbumSamples::WithFullSet()
{
    Fill(/*fullSets=*/1, 0);
    co_return;
}

Task<> AlbumSamples::Full()
{
    Fill(static_cast<int>(TheAlbum().SetConfigs().size()), 1);
    co_return;
}
