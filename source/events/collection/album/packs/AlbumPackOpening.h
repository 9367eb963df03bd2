#pragma once

#include "engine/time/Task.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "ui/binding/ZQUIObject.h"

class AlbumCardItemView;
class AlbumCurrencyStar;
class AlbumPackItemView;
class ZQ_SpriteAtlas;

// Tears card packs open. The cards fly out face down and turn over: those that the player has, then the new ones. A
// tap turns duplicates into stars, and then puts the new cards into the album.
class AlbumPackOpening final : public Component, public ZQUIObject
{
public:
    Task<> Open(AlbumCollectionManager::Packs packs); // one after another

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }
    void RectResized() override { FillScreen(); }

private:
    using Card = Ref<AlbumCardItemView>;

    Task<> OpenPack(const AlbumPackConfig& pack);

    void CreateCardItems(const std::vector<int>& cardIds);
    void FillScreen() const;
    Task<> DealCards();
    Task<> Deal(Card card, float delay);
    Task<> TurnCards();
    Task<> Turn(Card card, float delay, bool isNew);

    Task<> CollectCards();
    Task<> ShowOwendCardTransitionAnimation(Card card);
    Task<> ShowNewCardCollectionAnimation(Card card, float delay);
    bool IsOwned(const Card& card) const; // before this pack
    void OnGetBtnClicked() { m_getTapped.Set(true); }

    Ref<Node> m_continueObject, m_albumIcon, m_albumIcon1, m_albumIcon2, m_rowItem, m_cardTemplate, m_starTemplate,
        m_flyContent, m_content;
    Ref<AlbumPackItemView> m_packItemView;
    Ref<AlbumCurrencyStar> m_albumCurrencyStar;
    Ref<ZQ_SpriteAtlas> m_packAtlas;

    std::vector<Card> m_cardItemViews;
    std::vector<int> m_exchangeStarList; // the cards of this pack that became stars
    Completion<bool> m_getTapped;
};
