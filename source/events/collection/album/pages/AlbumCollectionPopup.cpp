/*
 * Shows an album's announcement in one of three states: just opened, running or over, as the
 * schedule row's availability and the album manager decide. When data is assigned, the countdown
 * is set, an album that is over may be wiped, the phase is read and the view is drawn. OnShow then
 * opens the album if it can and marks the reminders. The flag set by that opening steers the
 * buttons and the escape key afterwards: to the card packs after an opening, to the main page
 * while the album runs, and to a plain close once it is over.
 */
#include "events/collection/album/pages/AlbumCollectionPopup.h"

#include "engine/scene/Scene.h"
#include "engine/ui/Text.h"
#include "events/collection/album/AlbumCollectionFloatItem.h"
#include "events/collection/album/AlbumCollectionKeys.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/packs/AlbumOpenPackDialog.h"
#include "events/collection/album/pages/AlbumCollectionMainPage.h"
#include "events/collection/album/pages/AlbumPrefabs.h"
#include "events/collection/album/pages/AlbumSamples.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ZQTimeSystem.h"
#include "popups/schedule/PopupManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(AlbumCollectionPopup);

namespace
{
constexpr std::int64_t Day = ZQTimeSystem::SecondsPerDay;
constexpr int Play = 9100001, Ok = 9100004, EndsSoon = 9304104;

// Where the album is found from now on.
void ShowIconLesson()
{
    // Nothing happens when the scene holds no album icon, or when the icon no longer needs its
    // guide.
    auto* icon = Scene::Current().Find<AlbumCollectionFloatItem>();
    if (icon && icon->NeedGuide()) icon->ShowGuide();
}
} // namespace

PopupDataConfig* AlbumCollectionPopup::SampleRow() { return AlbumSamples::RunningRow(AlbumCollectionManager::Spring); }

Task<> AlbumCollectionPopup::Show(std::string activityName, Action<> complete)
{
    if (activityName.empty()) activityName = TheAlbum().CurrentActivityName();
    if (activityName.empty()) co_return complete();
    // The prefab is picked by album name, so the name must be settled by now; an empty one would
    // give an address without the album's folder.
    const auto popup =
        co_await ZQUIDialogManager::ShowDialog<AlbumCollectionPopup>(AlbumPrefabs::Of(activityName, "MainPopup"));
    BindOutsideQueue(popup, activityName.c_str(), complete);
}

void AlbumCollectionPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", m_countDownText);
    b.Node("Bg/timeLimited/finishText", m_finishText);
    b.Node("Bg/title", m_titleText);
    b.Node("Bg/description", m_descriptionText);
    b.Node("Bg/btn_start/Text", m_playButtonText);
    b.Node("Bg/cover/1", m_cover1);
    b.Node("Bg/cover/2", m_cover2);
    b.Node("Bg/cover/finished", m_coverFinished);
    b.Button("Bg/btn_close", this, &AlbumCollectionPopup::OnBtnCloseClicked);
    b.Button("Bg/btn_start", this, &AlbumCollectionPopup::OnStartClicked);
}

bool AlbumCollectionPopup::IsAvailable() const { return Config() && Config()->IsAvailable(); }

void AlbumCollectionPopup::OnDataAssigned()
{
    UpdateCountDown();
    // The reset comes before the phase is read, so the title of an album that is over uses what
    // the reset has left, not the phase the player had reached.
    if (!IsAvailable()) ForgetAlbum();
    m_phase = TheAlbum().GetCurrentAlbumId();
    UpdateView();
}

// An album that only looks over, because the phone's clock is ahead, keeps its cards.
void AlbumCollectionPopup::ForgetAlbum() const
{
    // A popup about one album must not wipe the cards of another, so the names have to match
    // before anything is reset.
    const bool isShown = TheAlbum().CurrentActivityName() == Config()->resourceName;
    if (isShown && ZQTimeSystem::IsNetworkTimeValid()) TheAlbum().ResetAllData();
}

void AlbumCollectionPopup::UpdateCountDown()
{
    const bool isAvailable = IsAvailable();
    m_countDownText->GetNode().SetActive(isAvailable);
    m_finishText->GetNode().SetActive(!isAvailable);
    if (isAvailable) CountDownOn(*m_countDownText);
}

void AlbumCollectionPopup::UpdateView() const
{
    const bool isAvailable = IsAvailable();
    const AlbumInfo& words = AlbumCollectionManager::GetAlbumInfo(Config()->resourceName);
    // The limit itself counts: with exactly 7 days left the text is EndsSoon, one second earlier
    // it is still the general one.
    const bool endsSoon = isAvailable && Config()->GetLeftCountDownTime() <= 7 * Day;
    m_titleText->OnSetLanCfgId(AlbumCollectionManager::GetAlbumName(Config()->resourceName, m_phase));
    m_descriptionText->OnSetLanCfgId(!isAvailable ? words.ended : endsSoon ? EndsSoon : words.about);
    m_playButtonText->OnSetLanCfgId(isAvailable ? Play : Ok);
    m_cover1->SetActive(isAvailable && m_phase == 1);
    // Phases other than 1 share the second cover. Once the album is over both are hidden, and the
    // finished cover stands alone.
    m_cover2->SetActive(isAvailable && m_phase != 1);
    m_coverFinished->SetActive(!isAvailable);
}

// ---- opening the album

void AlbumCollectionPopup::OnShow()
{
    PopupBase::OnShow();
    if (!IsAvailable()) return;
    if (TheAlbum().OpenAlbum(Config()->resourceName))
    {
        // From here on both buttons and the escape key lead to the packs instead of the main page.
        m_bIsActivityOpenAction = true;
        m_invokeDismissDelegate = false; // the first pack comes next
        ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    }
    MarkReminders();
    UpdateView();
}

// What a later reminder would say is said already.
void AlbumCollectionPopup::MarkReminders() const
{
    using namespace AlbumCollectionKeys;
    const std::int64_t left = Config()->GetLeftCountDownTime();
    // With two and a half days left, 1 day is too short to match, but 3 and 7 both do. Those two
    // reminders are marked as shown, and the one for the last day can still come.
    for (const auto& [days, key] : {std::pair{1, Tips1Day}, {3, Tips3Day}, {7, Tips7Day}})
        if (left <= days * Day) TheAlbum().SetActivityEndTipsShowed(key);
}

// ---- leaving

void AlbumCollectionPopup::OnBtnCloseClicked()
{
    if (!IsAvailable()) ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    // Without an opening there are no first packs to show, so the popup just closes and the other
    // queued popups stay.
    if (!m_bIsActivityOpenAction) return OnClose();
    PopupManager::Instance().ClearAllPopup();
    // The pack ids are read when the callback runs, not at the click. The icon's lesson is passed
    // on to the pack dialog as its own callback.
    OnClose([] { AlbumOpenPackDialog::Show(TheAlbum().GetUserPackIds(), ShowIconLesson); });
}

void AlbumCollectionPopup::OnStartClicked()
{
    // The main page is reached from here only while the album runs and was opened earlier; in the
    // other two states this button does what the close button does.
    if (!IsAvailable() || m_bIsActivityOpenAction) return OnBtnCloseClicked();
    PopupManager::Instance().ClearAllPopup();
    m_invokeDismissDelegate = false;
    OnClose([] { AlbumCollectionMainPage::Show(); });
}

bool AlbumCollectionPopup::OnEscapePressed()
{
    // The base handling is kept for a running album that was opened before. Otherwise escape takes
    // the close button's way, so that the packs of a new album aren't skipped and the map's icons
    // are updated for one that is over.
    if (IsAvailable() && !m_bIsActivityOpenAction) return PopupBase::OnEscapePressed();
    OnBtnCloseClicked();
    return true;
}
