#pragma once

#include "engine/time/Task.h"
#include "events/collection/album/tables/AlbumSetConfig.h"
#include "map/hub/EventPage.h"

class AlbumCardItemView;
class AlbumCardListView;
class AlbumSetBar;
class Animator;
class Image;
class ZQDragHandler;
class ZQUILangText;
enum class DragDirection;

// The open album: the cards of one set on each page. A tap brings a card closer, a swipe turns the page.
class AlbumSetDetailView final : public EventPage
{
public:
    AlbumSetDetailView() : EventPage(Takes::Nothing) {}
    static Task<> Show(const AlbumSetConfig& config, Action<> dismissCallback = {});

    void Bind(Binder& b) override;
    void Created() override;

private:
    void InitView(const AlbumSetConfig& config);
    Task<> SwitchPage();
    Task<> SwitchSetBar();
    void ShowCards();
    void OnPacksOpened();
    void UpdatePageButtons() const;
    void MoveToNextPage(int offset);
    void onPreBtnClicked() { MoveToNextPage(-1); }
    void OnNextBtnClicked() { MoveToNextPage(1); }
    void OnCardListDragEnd(DragDirection direction);

    Task<> OnCardItemClick(AlbumCardItemView* slot);
    Task<> OnDetailClose();
    void OnBadgeBtnClicked();
    void OnBack() override;

    const AlbumSetConfig& DisplayedSet() const;

    int m_displayIndex = 0; // in the manager's list of sets
    Task<> m_switching, m_barSwitching;
    Ref<AlbumCardItemView> m_detailCardItemView; // the slot whose card is shown large

    Ref<ZQUILangText> m_pageText;
    Ref<Node> m_btnPre, m_btnNext, m_giftBoxNode, m_previewNode;
    Ref<AlbumCardListView> m_cardListView;
    Ref<ZQDragHandler> m_dragHandler;
    Ref<Animator> m_pageAnimator;
    Ref<AlbumSetBar> m_setBar;
    Ref<Image> m_previewMask;
    Ref<AlbumCardItemView> m_previewCard;
};
