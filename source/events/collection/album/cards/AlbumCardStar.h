#pragma once

#include "engine/scene/ComponentClass.h"
#include "events/collection/album/tables/AlbumCardConfig.h"

class Sprite;

// The stars below a card's picture: one node for each star level. They are pale while the player lacks the card.
class AlbumCardStar final : public Component
{
public:
    static void Describe(Description<AlbumCardStar>& is);

    std::vector<Ref<Node>> StarList; // the first holds one star, the next two, and so on

    void SetData(const AlbumCardConfig& card, bool foreNormal = false) { UpdateView(card, foreNormal); }
    void UpdateView(const AlbumCardConfig& card, bool foreNormal); // `foreNormal`: lit in any case

private:
    const Sprite *m_normalStar = nullptr, *m_grayStar = nullptr;
};
