/*
 * Shows the one star node that fits a card's level and gives its images the bright or the pale
 * sprite.
 */
#include "events/collection/album/cards/AlbumCardStar.h"

#include "engine/ui/Image.h"
#include "events/collection/album/AlbumCollectionManager.h"

void AlbumCardStar::Describe(Description<AlbumCardStar>& is)
{
    is.Field("normal", &AlbumCardStar::m_normalStar);
    is.Field("gray", &AlbumCardStar::m_grayStar);
    is.Field("stars", &AlbumCardStar::StarList);
}
REGISTER_COMPONENT(AlbumCardStar);

void AlbumCardStar::UpdateView(const AlbumCardConfig& card, bool foreNormal)
{
    // With an empty list the clamp below would get an upper bound under its lower one, which is
    // undefined.
    if (StarList.empty()) return;
    const bool isLit = foreNormal || TheAlbum().GetCardCount(card.id) > 0;
    // With five nodes, level 3 gives index 2, level 0 gives 0 and level 7 gives 4.
    const int shown = std::clamp(card.cardLevel, 1, static_cast<int>(StarList.size())) - 1;
    for (int index = 0; index < std::ssize(StarList); index++)
        if (StarList[index]) StarList[index]->SetActive(index == shown);
    if (!StarList[shown]) return;
    for (Image* star : StarList[shown]->AllBelow<Image>(Node::Which::All))
        star->SetSprite(isLit ? m_normalStar : m_grayStar);
}
