/*
 * Lays out the album's main page, fills it from TheAlbum(), and keeps it current as packs, sets
 * and the store change the album. Started fits the page to the screen, draws it and plays it in;
 * the lesson follows. InitView is the full refresh, which runs again after packs have been opened
 * or the store has closed. While the store is open m_isInStore holds that refresh back.
 */
#include "events/collection/album/pages/AlbumCollectionMainPage.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/base/Format.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/cards/AlbumCurrencyStar.h"
#include "events/collection/album/pages/AlbumChestDialog.h"
#include "events/collection/album/pages/AlbumCollectionTips.h"
#include "events/collection/album/pages/AlbumPrefabs.h"
#include "events/collection/album/pages/AlbumSetDetailView.h"
#include "events/collection/album/pages/AlbumSetItemView.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "map/scene/MapGuide.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/schedule/PopupDataConfig.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQTweenProgressBar.h"

REGISTER_COMPONENT(AlbumCollectionMainPage);

namespace
{
constexpr const char* ComesIn = "MainPage_in";
// Both the prize and the sets are scaled against this height.
constexpr float PhoneHeight = 432; // below the header

void ReportVisit()
{
    constexpr const char* MainPageStage = "-16";
    // The phase comes before the stage, so a visit in phase 1 is sent as "1-16".
    QTRPro_SGameEvent::SendEvent_Activity("albumcollection", "expo",
                                          std::to_string(TheAlbum().GetCurrentAlbumId()) + MainPageStage);
}
} // namespace

// ---- opening

Task<> AlbumCollectionMainPage::Show(Action<> completeCallback)
{
    co_await Open<AlbumCollectionMainPage>(AlbumPrefabs::OfOpened("MainPage"), std::move(completeCallback));
}

AlbumCollectionMainPage::AlbumCollectionMainPage() : EventPage(Takes::Music) { m_currencyBar.emplace(CurrencyType{}); }

void AlbumCollectionMainPage::Bind(Binder& b)
{
    b.Node("", m_animator);
    b.Animation("", ComesIn);
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
    b.Node("Bg/content/title/Text", m_titleText);
    b.Node("Bg/content/timeLimited/time_text", m_countDownText);
    b.Node("Bg/content/timeLimited/finishText", m_finishText);
    b.Node("Bg/content/ScrollView/Viewport/Content", m_setsContainer);
    b.Node("Bg/content/ScrollView", m_scrollView);
    b.Node("Bg/content/reward_bar", m_progressBar);
    b.Node("Bg/content/reward_bar/txt_progress", m_progressText);
    b.Node("Bg/content/btn_descri", m_btnDescri);
    b.Node("Bg/content/reward_content", m_prize);
    b.Node("Bg/content/reward_content/badge/1", m_badgePhase1);
    b.Node("Bg/content/reward_content/badge/2", m_badgePhase2);
    b.Node("Bg/content/btn_store", m_storeBtn);
    b.Node("Bg/content/btn_store/reddot", m_reddot);
    b.Node("Bg/content/btn_store/star_bar", m_stars);
    b.Node("Bg/content/reward_content/diamond", m_diamondBtn);
    b.Node("Bg/content/reward_content/giftbox", m_giftBoxBtn);
    b.Node("setItem", m_setItemTemplate);

    b.Button("Bg/content/btn_close", this, &AlbumCollectionMainPage::OnBack);
    b.Button("Bg/content/btn_descri", [] { AlbumCollectionTips::ShowTips(AlbumCollectionTips::AlbumPage); });
    b.Button("Bg/content/btn_store", this, &AlbumCollectionMainPage::OnStoreClicked);
    // The two buttons split one reward: this one shows only its diamonds, the gift box only its
    // props.
    b.Button("Bg/content/reward_content/diamond", [this] {
        ShowPrize(*m_diamondBtn,
                  {.diamond = TheAlbum().GetAlbumCompleteRewardData(TheAlbum().GetCurrentAlbumId()).diamond});
    });
    b.Button("Bg/content/reward_content/giftbox", [this] {
        const int phase = TheAlbum().GetCurrentAlbumId();
        ShowPrize(*m_giftBoxBtn, {.PropsDictionary = TheAlbum().GetAlbumCompleteRewardData(phase).PropsDictionary});
    });
}

void AlbumCollectionMainPage::Created()
{
    EventPage::Created();
    // Starts from the progress shown last time, so that UpdateProgress can fill the bar from there
    // to the present one.
    m_progressBar->SetPercent(TheAlbum().GetLastAlbumProgress());
    ZQEventDispatcher::AddEventAction(AlbumCollectionManager::OnPacksOpened, this,
                                      &AlbumCollectionMainPage::OnPacksOpened);
}

void AlbumCollectionMainPage::Started()
{
    EventPage::Started();
    // Before InitView, so the sets are built into a container that already has its columns.
    FitToScreen();
    InitView();
    ReportVisit();
    ComeIn();
}

Task<> AlbumCollectionMainPage::ComeIn()
{
    {
        // Covers only the way in. The lesson after it waits for taps, so the block must have ended
        // by then.
        const InputBlock block;
        co_await ZQAnimatorExt::PlayAsync(*m_animator, ComesIn);
    }
    co_await ShowLesson();
}

void AlbumCollectionMainPage::FitToScreen()
{
    // Both steps below change sizes relative to the present ones. Without going back to the drawn
    // state first, each further call would enlarge or shrink them again.
    m_drawnPrize.Restore(*m_prize);
    m_drawnScrollView.Restore(*m_scrollView);
    // Comes before ArrangeSets, which measures the scroll view that this has made narrower.
    EnlargePrize();
    ArrangeSets();
}

// The page is drawn for a phone. On a tablet, which is taller, the prize is larger.
void AlbumCollectionMainPage::EnlargePrize() const
{
    constexpr float LargestScale = 1.3f;
    const Vec2 size = m_prize->Size();
    // A prize 200 wide and 540 high gets 540 / 432 = 1.25. Its size becomes 200 by 432, which
    // covers 250 by 540 on the screen: as high as before, and 50 wider. At a height of 600 the
    // ratio would be 1.39, and is held at 1.3.
    const float scale = std::clamp(size.y / PhoneHeight, 1.0f, LargestScale);
    m_prize->SetScale(scale);
    m_prize->SetSize({size.x, size.y / scale});
    const float taken = size.x * (scale - 1);
    m_scrollView->SetSize(m_scrollView->Size() - Vec2{taken, 0});
    // The scroll view gives up the width that the prize has gained. Moving it by half of that
    // keeps its left edge in place, if its position is its centre.
    m_scrollView->SetAt(m_scrollView->At() - Vec2{taken / 2, 0});
}

// So are the sets; or they have room in two rows.
void AlbumCollectionMainPage::ArrangeSets() const
{
    constexpr float TwoRows = 720, ThreeColumns = 1068;
    const Vec2 room = m_scrollView->Size();
    const bool isTall = room.y >= TwoRows;
    const int sets = static_cast<int>(TheAlbum().SetConfigs().size());
    // Rounded up, so that an odd number fits in two rows: 5 sets take 3 columns.
    m_setsContainer->Get<Layout>()->columns = isTall ? (sets + 1) / 2 : sets;
    // With two rows the smaller ratio wins, so that three columns still fit across. A room of 1100
    // by 800 allows 1.11 by height but 1.03 by width, and takes 1.03.
    const float scale = isTall ? std::min(room.y / TwoRows, room.x / ThreeColumns) : room.y / PhoneHeight;
    m_scrollView->SetScale(scale);
    // Divided by the scale, so that the view still covers the same room on the screen.
    m_scrollView->SetSize(room / scale);
}

// To the rules, and from there to the first set. Until the player has got there, it begins anew at each visit.
Task<> AlbumCollectionMainPage::ShowLesson()
{
    using Guide = Enum_CD2_1_Guide_gt;
    if (!co_await MapGuide::Show(Guide::AlbumRulesButton, m_btnDescri, Guide::AlbumFirstSet)) co_return;
    co_await ZQUIDialogManager::ShowUntilClosed<AlbumCollectionTips>({.pageIndex = AlbumCollectionTips::AlbumPage});
    const Ref<AlbumSetItemView> first = m_setsContainer->GetBelow<AlbumSetItemView>();
    // Checked a second time after the guide: packs opened in the meantime make InitView rebuild
    // the sets, and this cell may be gone.
    if (first && co_await MapGuide::Show(Guide::AlbumFirstSet, &first->GetNode()) && first) first->OnSetClicked();
}

// ---- what it shows

void AlbumCollectionMainPage::InitView()
{
    const int phase = TheAlbum().GetCurrentAlbumId();
    m_titleText->OnSetLanCfgId(AlbumCollectionManager::GetAlbumName(TheAlbum().CurrentActivityName(), phase));
    const AlbumChestConfig* cheapest = TheAlbum().GetChestConfigByLevel(1);
    m_reddot->SetActive(TheAlbum().NeedShowStoreReddot && cheapest &&
                        TheAlbum().GetStarCount() > cheapest->requiredStars);
    // When the second phase is complete there is nothing left to buy packs for.
    m_storeBtn->SetActive(!TheAlbum().IsAlbumCollectionComplete(AlbumCollectionManager::SecondPhase));
    m_badgePhase1->SetActive(phase == 1);
    m_badgePhase2->SetActive(phase == AlbumCollectionManager::SecondPhase);
    m_stars->UpdateView();
    BuildSets();
    UpdateCountDown();
    UpdateProgress();
}

void AlbumCollectionMainPage::BuildSets()
{
    // Starts over, so cells held from before, as ShowLesson does, are no longer valid after this.
    m_setsContainer->DestroyChildren();
    for (const AlbumSetConfig* set : TheAlbum().SetConfigs())
    {
        Node& cell = m_setItemTemplate->Copy(m_setsContainer);
        cell.SetName("set_" + std::to_string(set->id));
        cell.SetActive(true);
        cell.GetOrAdd<AlbumSetItemView>().SetData(*set, {this, &AlbumCollectionMainPage::OnSetItemClicked});
    }
}

// Redraws the cells that are there, without building new ones. The detail view gets this as its
// callback.
void AlbumCollectionMainPage::RefreshSets()
{
    for (AlbumSetItemView* set : m_setsContainer->AllBelow<AlbumSetItemView>()) set->UpdateView();
}

void AlbumCollectionMainPage::UpdateCountDown()
{
    PopupDataConfig* row = TheAlbum().ScheduleRow();
    // A missing schedule row counts as finished.
    const bool isRunning = row && row->IsAvailable();
    m_countDownText->GetNode().SetActive(isRunning);
    m_finishText->GetNode().SetActive(!isRunning);
    // InitView comes here repeatedly, so the earlier countdown is stopped before another one
    // starts.
    m_countdown.Close();
    if (!isRunning) return;
    // The countdown calls this same method when it ends, which then checks the row again and
    // switches to the finish text.
    m_countdown =
        ZQTimeSystem::OpenCountdown(row->GetLeftCountDownTime(), {this, &AlbumCollectionMainPage::UpdateCountDown},
                                    ZQTimeSystem::WriteTo(*m_countDownText));
}

void AlbumCollectionMainPage::UpdateProgress()
{
    constexpr float FillSeconds = 0.5f;
    const auto progress = TheAlbum().GetAlbumProgress();
    m_progressText->SetText(Format("{0}/{1}", progress.owned, progress.total));
    // The text changes at once, while the bar takes half a second. The new percent is remembered
    // in the bar's callback and not here, so that Created still finds the old one if the fill
    // hasn't got that far.
    m_progressBar->SetPercentWithDuration(
        progress.Percent(), FillSeconds, [percent = progress.Percent()] { TheAlbum().SetLastAlbumProgress(percent); },
        Ease::InOutQuart);
}

// ---- taps

void AlbumCollectionMainPage::OnSetItemClicked(AlbumSetItemView* item)
{
    AlbumSetDetailView::Show(*item->GetSetConfig(), {this, &AlbumCollectionMainPage::RefreshSets});
}

void AlbumCollectionMainPage::OnStoreClicked()
{
    // Only a dot that was really shown counts as seen. Clearing the flag keeps InitView from
    // showing it again.
    if (m_reddot->IsActiveSelf()) TheAlbum().NeedShowStoreReddot = false;
    m_reddot->SetActive(false);
    // Set before the store opens, so that packs from a chest don't refresh the page behind it.
    m_isInStore = true;
    AlbumChestDialog::Show({this, &AlbumCollectionMainPage::OnStoreClosed});
}

// A chest's packs may have completed the album.
void AlbumCollectionMainPage::OnStoreClosed()
{
    m_isInStore = false;
    // The refresh held back during the visit is made up for here. With nothing more to collect the
    // page leaves instead.
    TheAlbum().HasMoreToCollect() ? InitView() : Leave();
}

// An order that comes late can bring some, too. Those of a chest are shown when its store closes.
void AlbumCollectionMainPage::OnPacksOpened()
{
    if (!m_isInStore) InitView();
}

void AlbumCollectionMainPage::ShowPrize(const Node& button, CommomRewardData shown) const
{
    constexpr Vec2 IconSize = {50, 50};
    // The tip is placed at the tapped button, and lists only the part of the reward that the
    // caller passes in.
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerLeft, button.Position().xy(),
                                       std::move(shown), {.iconSize = IconSize});
}
