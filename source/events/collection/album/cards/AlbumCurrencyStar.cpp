/*
 * Writes a star count into its label: UpdateView takes the player's own count, while SetStarCount
 * accepts another number, such as a step of a running count.
 */
#include "events/collection/album/cards/AlbumCurrencyStar.h"

#include "events/collection/album/AlbumCollectionManager.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(AlbumCurrencyStar);

void AlbumCurrencyStar::Bind(Binder& b)
{
    b.Node("Text", m_text);
    b.Node("star_icon", m_starIcon);
}

void AlbumCurrencyStar::UpdateView() { SetStarCount(TheAlbum().GetStarCount()); }
void AlbumCurrencyStar::SetStarCount(int count) { m_text->SetText(std::to_string(count)); }
