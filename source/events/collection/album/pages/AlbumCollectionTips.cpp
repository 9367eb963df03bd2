/*
 * Runs a help dialog of two pages, in which closing the first page slides to the second. The page
 * number in the dialog's data is what its parts share: SelectPage writes it, and ContentX turns it
 * into a position for the content. On the way in, Init locks scrolling and the close button,
 * OnShow chooses the page and fills in the pack sizes, OnAnimationIn places the content and starts
 * the animation, and OnShowed unlocks both controls.
 */
#include "events/collection/album/pages/AlbumCollectionTips.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/base/Format.h"
#include "engine/ui/ScrollView.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"
#include "ui/lists/ZQ_ScrollPage.h"

REGISTER_DIALOG(AlbumCollectionTips);

namespace
{
constexpr const char *AlbumComesIn = "caption_in", *PacksComeIn = "card_details";
constexpr int HighestStarLevel = 5;
} // namespace

Task<> AlbumCollectionTips::ShowTips(int pageIndex, Action<> dismissAction)
{
    co_await ZQUIDialogManager::ShowDialog<AlbumCollectionTips>(
        {.pageIndex = pageIndex, .dismissAction = std::move(dismissAction)});
}

void AlbumCollectionTips::Bind(Binder& b)
{
    b.Node("Bg/ScrollView/Viewport/Content/page_1", m_animatorPage1);
    b.Node("Bg/ScrollView/Viewport/Content/page_2", m_animatorPage2);
    b.Animation("Bg/ScrollView/Viewport/Content/page_1", AlbumComesIn);
    b.Animation("Bg/ScrollView/Viewport/Content/page_2", PacksComeIn);
    b.Node("Bg/ScrollView", m_scrollPage);
    b.Node("Bg/ScrollView", m_scrollRect);
    b.Node("Bg/btn_close", m_closetBtn);
    b.Button("Bg/btn_close", this, &AlbumCollectionTips::OnCloseBtnClicked);
}

void AlbumCollectionTips::Init(Node* node)
{
    ZQ47UIDialog::Init(node);
    m_scrollPage->Init();
    // Stays locked until OnShowed, so the player can neither drag nor close a page that is still
    // coming in.
    SetButtonAndScroll(/*enabled=*/false);
}

void AlbumCollectionTips::OnConfig()
{
    OptionsShow = ZQUIDialogOptionsShow::Default;
    OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
    // The dialog brings its own way in: ComeIn plays it, and must call OnShowed itself at the end,
    // or the controls would stay locked.
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void AlbumCollectionTips::OnShow()
{
    ZQ47UIDialog::OnShow();
    SelectPage(data.pageIndex);
    for (int level = 1; level <= HighestStarLevel; level++)
    {
        const Node* line = m_scrollRect->Content()->Find(Format("page_2/level_{0}/Text_1", level));
        const AlbumPackConfig* pack = TheAlbum().GetPackConfigByLevel(level);
        // The texts are found by path, such as page_2/level_3/Text_1 for level 3. A level without
        // a line or a pack is passed over, and the rest are still filled.
        if (line && pack) line->Get<ZQUILangText>()->OnSetText(pack->cardCount);
    }
}

void AlbumCollectionTips::OnAnimationIn()
{
    Node& content = *m_scrollRect->Content();
    // Only x changes, and without a tween: the chosen page has to be in view before its animation
    // starts.
    content.SetAt({ContentX(), content.At().y});
    ComeIn();
}

Task<> AlbumCollectionTips::ComeIn()
{
    const bool isAlbum = data.pageIndex == AlbumPage;
    // Both pages are told to show, though only the one in view is waited for; the other can be
    // reached later by sliding, without a further call.
    for (Animator* page : {m_animatorPage1.Get(), m_animatorPage2.Get()}) page->SetBool(ID_ANI_SHOW, true);
    co_await ZQAnimatorExt::WhilePlaying(isAlbum ? m_animatorPage1 : m_animatorPage2,
                                         isAlbum ? AlbumComesIn : PacksComeIn);
    if (GetNode() && GetNode()->IsActive()) OnShowed(); // else it was closed, or is covered and comes in again
}

void AlbumCollectionTips::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    SetButtonAndScroll(/*enabled=*/true);
}

void AlbumCollectionTips::SetButtonAndScroll(bool enabled) const
{
    m_scrollRect->SetEnabled(enabled);
    m_closetBtn->SetEnable(enabled);
}

// Records the page and updates the indicator, but doesn't move the content. The caller does that,
// at once in OnAnimationIn or by sliding in OnCloseBtnClicked.
void AlbumCollectionTips::SelectPage(int pageIndex)
{
    data.pageIndex = pageIndex;
    m_scrollPage->SetCurrentIndex(pageIndex);
    m_scrollPage->UpdateIndicator();
}

// Content moves left to reveal later pages: with cells 1000 wide, page 0 is at 0 and page 1 at
// -1000.
float AlbumCollectionTips::ContentX() const { return static_cast<float>(-data.pageIndex * m_scrollPage->CellSize); }

void AlbumCollectionTips::OnCloseBtnClicked()
{
    constexpr float TurnSeconds = 0.3f;
    if (data.pageIndex != AlbumPage) return OnClosed(); // at once, and without a sound
    // Has to come before ContentX is asked below, or the slide would aim at the page already in
    // view.
    SelectPage(PacksPage);
    Node& content = *m_scrollRect->Content();
    Tween(content).Then(SlideTo(content, {ContentX(), content.At().y}), TurnSeconds, Ease::InOutQuart);
}

void AlbumCollectionTips::OnClosed()
{
    const auto self = shared_from_this(); // the manager lets go of it
    ZQ47UIDialog::OnClosed();
    // The action is taken out of the data before it runs, so closing again, even from within it,
    // can't run it twice.
    std::exchange(data.dismissAction, {})();
}
