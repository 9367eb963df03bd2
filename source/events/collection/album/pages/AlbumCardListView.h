#pragma once

#include "events/collection/album/cards/AlbumCardItemView.h"
#include "events/collection/album/tables/AlbumSetConfig.h"

// The card slots on a page of the album.
class AlbumCardListView final : public Component
{
public:
    void SetData(const AlbumSetConfig& setConfig, Action<AlbumCardItemView*> onCardClick);
    const AlbumSetConfig* SetConfig() const { return m_setConfig; }

private:
    const AlbumSetConfig* m_setConfig = nullptr;
    std::vector<Ref<AlbumCardItemView>> m_cardItems; // collected once, in the order of the template
};
