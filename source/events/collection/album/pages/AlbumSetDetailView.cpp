/*
 * Shows one set of cards as a page in a book, with a bar for the set, and lets the player turn to
 * other sets or take a card up close. The index of the displayed set is the shared state: the
 * cards, the bar, the page number and the reward tips all follow it. Turning a page changes the
 * index first, then two tasks side by side swap the cards and the bar. The slot of an enlarged
 * card is remembered until it is back in place, and while there is one, the back action closes the
 * card rather than the page.
 */
#include "events/collection/album/pages/AlbumSetDetailView.h"

#include "engine/animation/Tween.h"
#include "engine/base/Format.h"
#include "engine/ui/Image.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/cards/AlbumSetBar.h"
#include "events/collection/album/pages/AlbumCardListView.h"
#include "events/collection/album/pages/AlbumPrefabs.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQDragHandler.h"

REGISTER_COMPONENT(AlbumSetDetailView);

namespace
{
constexpr const char *PageComesIn = "Page_in", *PageTurnsAway = "Page_switch_out";
constexpr float PreviewSeconds = 0.3f, MaskSeconds = 0.2f, PreviewScale = 1.5f;
constexpr Color Clear{0, 0, 0, 0}, Dimmed{0, 0, 0, 150 / 255.0f};
} // namespace

Task<> AlbumSetDetailView::Show(const AlbumSetConfig& config, Action<> dismissCallback)
{
    // The set is held by reference and used once the page has opened, so it must outlive the wait.
    co_await Open<AlbumSetDetailView>(AlbumPrefabs::OfOpened("SetListPage"), std::move(dismissCallback),
                                      [&config](AlbumSetDetailView& page) { page.InitView(config); });
}

void AlbumSetDetailView::Bind(Binder& b)
{
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
    b.Node("Bg/book/page/txt_page", m_pageText);
    b.Node("Bg/btn_pre", m_btnPre);
    b.Node("Bg/btn_next", m_btnNext);
    b.Node("Bg/book/page", m_cardListView);
    b.Node("Bg/book/page", m_dragHandler);
    b.Node("Bg/book/page", m_pageAnimator);
    b.Animation("Bg/book/page", PageComesIn);
    b.Animation("Bg/book/page", PageTurnsAway);
    b.Node("Bg/sestBar", m_setBar);
    b.Node("Bg/sestBar/mask/bg/giftbox", m_giftBoxNode);
    b.Node("Bg/preview", m_previewNode);
    b.Node("Bg/preview/mask", m_previewMask);
    b.Node("Bg/preview/detailCard", m_previewCard);

    b.Button("Bg/btn_pre", this, &AlbumSetDetailView::onPreBtnClicked);
    b.Button("Bg/btn_next", this, &AlbumSetDetailView::OnNextBtnClicked);
    b.Button("Bg/sestBar/mask/bg/giftbox", this, &AlbumSetDetailView::OnBadgeBtnClicked);
    b.Button("Bg/btn_close", this, &AlbumSetDetailView::Leave);
    b.Button("Bg/preview/detailClose", this, &AlbumSetDetailView::OnDetailClose);
}

void AlbumSetDetailView::Created()
{
    EventPage::Created();
    m_dragHandler->OnDragDirectionDetected = {this, &AlbumSetDetailView::OnCardListDragEnd};
    ZQEventDispatcher::AddEventAction(AlbumCollectionManager::OnPacksOpened, this, &AlbumSetDetailView::OnPacksOpened);
}

// ---- pages

const AlbumSetConfig& AlbumSetDetailView::DisplayedSet() const { return *TheAlbum().SetConfigs()[m_displayIndex]; }

void AlbumSetDetailView::InitView(const AlbumSetConfig& config)
{
    const auto& sets = TheAlbum().SetConfigs();
    // The set is looked up by address, so it must be an element of the album's own list. An equal
    // copy wouldn't be found, and the index would point past the end.
    m_displayIndex = static_cast<int>(std::ranges::find(sets, &config) - sets.begin());
    m_previewNode->SetActive(false);
    ShowCards();
    m_setBar->SetData(DisplayedSet(), /*ignoreProgress=*/false);
    m_pageAnimator->Play(PageComesIn);
    m_setBar->PlayInAnimation();
}

// What was new stays marked during this visit.
void AlbumSetDetailView::ShowCards()
{
    // The list gets its cards before the album stops counting them as new. In the other order the
    // marks would be gone before the slots are filled.
    m_cardListView->SetData(DisplayedSet(), {this, &AlbumSetDetailView::OnCardItemClick});
    TheAlbum().SetSetCardsNotNew(DisplayedSet().id);
    UpdatePageButtons();
}

// Redraws in place, with no page turn: the index stays, while the set's cards and progress may
// have changed.
void AlbumSetDetailView::OnPacksOpened()
{
    ShowCards();
    m_setBar->SetData(DisplayedSet(), /*ignoreProgress=*/false);
}

void AlbumSetDetailView::UpdatePageButtons() const
{
    const int count = static_cast<int>(TheAlbum().SetConfigs().size());
    // The index counts from 0 and the text from 1: in an album of 12 sets, index 0 reads 1/12 and
    // hides the previous button, and index 11 reads 12/12 and hides the next one.
    m_pageText->SetText(Format("{0}/{1}", m_displayIndex + 1, count));
    m_btnNext->SetActive(m_displayIndex < count - 1);
    m_btnPre->SetActive(m_displayIndex > 0);
}

void AlbumSetDetailView::MoveToNextPage(int offset)
{
    const int last = static_cast<int>(TheAlbum().SetConfigs().size()) - 1;
    // Swipes reach this even where the button is hidden. On the last of 12 sets, 11 + 1 is clamped
    // back to 11, and the page stays as it is without an animation.
    const int target = std::clamp(m_displayIndex + offset, 0, last);
    if (target == m_displayIndex) return;
    // Set before the tasks start, since both read the displayed set after their way out has
    // played, and must find the new one.
    m_displayIndex = target;
    m_switching.End(); // a quick reader turns several pages at once
    m_barSwitching.End();
    m_switching = SwitchPage();
    m_barSwitching = SwitchSetBar();
}

Task<> AlbumSetDetailView::SwitchPage()
{
    // The cards are exchanged between the two animations, when the old page has turned away and
    // the new one hasn't come in yet.
    co_await ZQAnimatorExt::PlayAsync(*m_pageAnimator, PageTurnsAway);
    ShowCards();
    m_pageAnimator->Play(PageComesIn);
}

// Kept apart from SwitchPage so that the bar waits for its own animation only, whatever the length
// of the page's.
Task<> AlbumSetDetailView::SwitchSetBar()
{
    co_await m_setBar->PlayOutAnimation();
    m_setBar->SetData(DisplayedSet(), /*ignoreProgress=*/false);
    m_setBar->PlayInAnimation();
}

void AlbumSetDetailView::OnCardListDragEnd(DragDirection direction)
{
    // The page follows the finger: a drag to the left brings the next set, one to the right the
    // previous.
    if (direction == DragDirection::Left) OnNextBtnClicked();
    if (direction == DragDirection::Right) onPreBtnClicked();
}

// ---- a card up close

Task<> AlbumSetDetailView::OnCardItemClick(AlbumCardItemView* slot)
{
    // Lives until the coroutine ends, so input is blocked for the card's whole flight and no
    // second card can be picked meanwhile.
    const InputBlock block;
    Node& card = m_previewCard->GetNode();
    m_detailCardItemView = slot;
    m_previewNode->SetActive(true);
    m_previewCard->SetData(*slot->GetCardConfig());
    // The album no longer counts this card as new, because ShowCards cleared that when the page
    // was drawn. The slot still shows the tag, so it is carried over from there.
    if (slot->IsNewTagActive()) m_previewCard->SetNewTagActive(true);
    // With the slot hidden, the preview looks like the same card leaving its place rather than a
    // copy.
    slot->SetItemInvisible();

    m_previewMask->SetColor(Clear);
    // The preview starts exactly over the slot, with equal size on screen and equal position, and
    // grows from there.
    card.SetWorldScale(slot->GetNode().WorldScale());
    card.SetPosition(slot->GetNode().Position().xy());
    Tween(*m_previewMask).Then(ColorTo(m_previewMask->GetNode(), Dimmed), MaskSeconds);
    Tween(card)
        .Then(ScaleTo(card, PreviewScale), PreviewSeconds)
        .With(MoveTo(card, m_previewNode->Position().xy()), PreviewSeconds);
    // As long as the card's flight; the mask is done sooner, after 0.2 of the 0.3 seconds.
    co_await Seconds(PreviewSeconds);
}

Task<> AlbumSetDetailView::OnDetailClose()
{
    // With no card up close there is no slot to fly back to.
    if (!m_detailCardItemView) co_return;
    const InputBlock block;
    Node &card = m_previewCard->GetNode(), &slot = m_detailCardItemView->GetNode();
    // ScaleTo works on the local scale, so the slot's size on screen is converted. If the card has
    // local scale 1.5 and world scale 3, and the slot has world scale 1.2, the target is 1.5 * 1.2
    // / 3 = 0.6, which the parents' factor of 2 brings back to 1.2.
    const float slotScale = PreviewScale * slot.WorldScale().x / card.WorldScale().x;
    Tween(*m_previewMask).Then(ColorTo(m_previewMask->GetNode(), Clear), MaskSeconds);
    Tween(card).Then(ScaleTo(card, slotScale), PreviewSeconds).With(MoveTo(card, slot.Position().xy()), PreviewSeconds);
    co_await Seconds(PreviewSeconds);
    // The slot reappears only when the card has landed on it, just before the preview is hidden,
    // so there is no gap. Forgetting it here lets the back action leave the page again.
    std::exchange(m_detailCardItemView, {})->SetItemVisible();
    m_previewNode->SetActive(false);
}

// ---- the rest

void AlbumSetDetailView::OnBadgeBtnClicked()
{
    constexpr Vec2 IconSize = {50, 50};
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::UpperLeft, m_giftBoxNode->Position().xy(),
                                       DisplayedSet().GetRewardData(), {.iconSize = IconSize});
}

void AlbumSetDetailView::OnBack()
{
    if (m_detailCardItemView)
        OnDetailClose();
    else
        Leave();
}
