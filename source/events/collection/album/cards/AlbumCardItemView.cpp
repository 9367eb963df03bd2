/*
 * Shows one card in a slot and turns it over. SetData keeps the card and the click action, then
 * UpdateView sets all parts at once except the picture, which follows when the sprite cache
 * delivers it. The card is held by pointer, so its config must outlive its use here.
 */
#include "events/collection/album/cards/AlbumCardItemView.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/AlbumSpriteCacheManager.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(AlbumCardItemView);

void AlbumCardItemView::Bind(Binder& b)
{
    b.Node("ani", m_animator);
    b.Node("ani/icon", m_icon);
    b.Node("ani/lock", m_lock);
    b.Node("ani/mask_normal", m_maskNormal);
    b.Node("ani/gold_frame", m_goldFrame);
    b.Node("ani/new_flag", m_newFlag);
    b.Node("ani/name", m_name);
    b.Node("ani/star", m_star);
    for (const char* state : {"card_turn_out", "card_turn_in", "card_turn_in_new", "card_transition"})
        b.Animation("ani", state);
    b.Button("", this, &AlbumCardItemView::OnItemClicked, {.scale = false});
}

void AlbumCardItemView::Created() { BindNodeAndEvent(*this, GetNode()); }

void AlbumCardItemView::SetData(const AlbumCardConfig& card, Action<AlbumCardItemView*> onClick, Face face)
{
    m_cardConfig = &card;
    m_onItemClicked = std::move(onClick);
    UpdateView(face);
}

Task<> AlbumCardItemView::UpdateView(Face face)
{
    const AlbumCardConfig& card = *m_cardConfig;
    const AlbumCollectionManager& album = TheAlbum();
    // Face down, a card hides its picture and name even if the player owns it. Face up, it shows
    // them only if the player has at least one copy.
    const bool isUp = face == Face::Up, isShown = isUp && album.GetCardCount(card.id) > 0;

    m_star->UpdateView(card, /*foreNormal=*/false);
    m_star->GetNode().SetActive(isUp);
    m_icon->GetNode().SetActive(isShown);
    m_lock->SetActive(!isShown);
    // The golden frame depends on the card alone, so it shows even on a locked or face-down card.
    // The normal mask covers only cards that are neither golden nor shown.
    m_goldFrame->SetActive(card.isGolden);
    m_maskNormal->SetActive(!card.isGolden && !isShown);
    m_name->OnSetLanCfgId(album.GetCardName(card.id));
    m_name->GetNode().SetActive(isShown);
    // A card that the player lacks isn't in the list, so the end has to be ruled out before IsNew
    // is read.
    const auto owned = std::ranges::find(album.PlayerCards(), card.id, &PlayerCardData::CardId);
    m_newFlag->SetActive(isUp && !ForceHideNewTag && owned != album.PlayerCards().end() && owned->IsNew);

    const Sprite* picture = co_await AlbumSpriteCacheManager::Instance().GetSpriteAsync(std::to_string(card.id));
    // The configs are compared by address. If the same card was set again meanwhile, both calls
    // pass and set the same picture.
    if (m_cardConfig != &card) co_return; // the slot shows another card by now
    m_icon->SetSprite(picture);
}

// Only the opacity changes and the node stays active. The CanvasGroup is added if the node has
// none yet.
void AlbumCardItemView::SetItemInvisible() { GetNode().GetOrAdd<CanvasGroup>().opacity = 0; }
void AlbumCardItemView::SetItemVisible() { GetNode().GetOrAdd<CanvasGroup>().opacity = 1; }

Task<> AlbumCardItemView::PlayTurnAnimation(bool isNew, Action<> complete)
{
    using Sound = Enum_CD11_Sounds_gt;
    co_await ZQAnimatorExt::PlayAsync(*m_animator, "card_turn_out");
    // The content changes between the two halves of the turn, when the first has ended. It isn't
    // awaited, so a picture that is still loading doesn't hold up the second half.
    UpdateView(Face::Up);
    co_await ZQAnimatorExt::PlayAsync(*m_animator, isNew ? "card_turn_in_new" : "card_turn_in");
    ZQKitchenSoundsManager::Play(isNew ? Sound::AlbumNewCardFlip : Sound::AlbumCardFlip);
    complete();
}

Task<> AlbumCardItemView::PlayTransitionAnimation(Action<> complete)
{
    co_await ZQAnimatorExt::PlayAsync(*m_animator, "card_transition");
    complete();
}
