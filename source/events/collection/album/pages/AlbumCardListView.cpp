/*
 * Fills the fixed card slots of an album page with the cards of one set.
 */
#include "events/collection/album/pages/AlbumCardListView.h"

#include "events/collection/album/AlbumCollectionManager.h"

void AlbumCardListView::SetData(const AlbumSetConfig& setConfig, Action<AlbumCardItemView*> onCardClick)
{
    m_setConfig = &setConfig;
    if (m_cardItems.empty())
        for (AlbumCardItemView* slot : GetNode().AllBelow<AlbumCardItemView>()) m_cardItems.emplace_back(slot);

    const auto& cards = TheAlbum().GetCardConfigs(setConfig.id);
    for (std::size_t index = 0; index < m_cardItems.size(); index++)
    {
        AlbumCardItemView& slot = *m_cardItems[index];
        // With 9 slots and 7 cards the last two are hidden. Cards beyond the last slot aren't
        // shown.
        slot.GetNode().SetActive(index < cards.size());
        if (index < cards.size()) slot.SetData(*cards[index], onCardClick);
    }
}
