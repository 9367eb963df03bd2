#pragma once

#include "engine/time/Task.h"
#include "events/collection/album/cards/AlbumCardStar.h"
#include "events/collection/album/tables/AlbumCardConfig.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class Image;
class ZQUILangText;

// A card of the album: its picture once the player has it, else a back with a lock. In a pack it first lies face down.
class AlbumCardItemView final : public Component, public ZQUIObject
{
public:
    enum class Face { Up, Down };
    // Shows the card now. Only its picture may follow later, while the album's pictures are still loading.
    void SetData(const AlbumCardConfig& card, Action<AlbumCardItemView*> onClick = {}, Face face = Face::Up);
    const AlbumCardConfig* GetCardConfig() const { return m_cardConfig; }

    bool ForceHideNewTag = false; // takes effect with the next SetData
    bool IsNewTagActive() const { return m_newFlag->IsActive(); }
    void SetNewTagActive(bool active) { m_newFlag->SetActive(active); }
    void SetItemInvisible(); // it keeps its place
    void SetItemVisible();

    Task<> PlayTurnAnimation(bool isNew, Action<> complete = {}); // turns it face up
    Task<> PlayTransitionAnimation(Action<> complete = {});       // a duplicate becomes stars

    void Bind(Binder& b) override;
    void Created() override;

private:
    Task<> UpdateView(Face face);
    void OnItemClicked() { m_onItemClicked(this); }

    const AlbumCardConfig* m_cardConfig = nullptr;
    Action<AlbumCardItemView*> m_onItemClicked;
    Ref<Animator> m_animator;
    Ref<Image> m_icon;
    Ref<Node> m_lock, m_maskNormal, m_goldFrame, m_newFlag;
    Ref<ZQUILangText> m_name;
    Ref<AlbumCardStar> m_star;
};
