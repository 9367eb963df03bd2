/*
 * Ends an album phase, with one dialog serving as two screens. OnShowed picks the first: the
 * finished phase, or the announcement of the second phase if the finished one was already claimed.
 * The button then claims the reward and turns the dialog into the announcement, or closes it and
 * passes control on. The caller's completeAction waits in data; whichever path ends the dialog
 * takes it out with std::exchange, so that OnRemoved can't run it a second time.
 */
#include "events/collection/album/complete/AlbumCompleteDialog.h"

#include "events/collection/album/AlbumCollectionFinishHelper.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/packs/AlbumOpenPackDialog.h"
#include "events/collection/album/pages/AlbumPrefabs.h"
#include "events/collection/album/pages/AlbumSamples.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/schedule/PopupManager.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(AlbumCompleteDialog);

namespace
{
constexpr const char *FinishedComesIn = "AlbumComplete_in", *NextPhaseComesIn = "AlbumComplete_new",
                     *Rests = "AlbumComplete_default";
} // namespace

Task<> AlbumCompleteDialog::SetStage() { return AlbumSamples::Full(); }

Task<> AlbumCompleteDialog::Show(Action<> completeAction)
{
    const auto dialog = co_await ZQUIDialogManager::ShowDialog<AlbumCompleteDialog>(
        AlbumPrefabs::OfOpened("AlbumComplete"), {.completeAction = completeAction},
        ZQUIDialogManager::WhenBusy::WaitForTurn);
    // Without a dialog no OnRemoved will come, so the waiting caller has to be released here.
    if (!dialog) completeAction();
}

void AlbumCompleteDialog::Bind(Binder& b)
{
    b.Node("", m_animator);
    b.Animation("", FinishedComesIn);
    b.Animation("", NextPhaseComesIn);
    b.Animation("", Rests);
    b.Node("Bg/continue_text", m_continueObject);
    b.Node("Bg/title", m_titleText);
    b.Node("Bg/description", m_descriptionText);
    b.Node("Bg/complete/1", m_completeIcon1);
    b.Node("Bg/complete/2", m_completeIcon2);
    b.Node("Bg/reward/badge/1", m_badge1);
    b.Node("Bg/reward/badge/2", m_badge2);
    b.Button("Bg/btn_get", this, &AlbumCompleteDialog::OnGetBtnClicked);
}

void AlbumCompleteDialog::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    // Only the first call gets through. The reward animation covers this dialog and brings it
    // back, and without the flag that would start the presentation again.
    if (std::exchange(m_isStarted, true)) return;
    // Read once and kept, so that the icons and the branch in OnGetBtnClicked still refer to the
    // finished phase after the second has begun.
    m_albumId = TheAlbum().GetCurrentAlbumId();
    if (TheAlbum().IsAlbumCollectionComplete(m_albumId)) // the game was killed before the second phase began
        BeginNextPhase();
    else
        Present(FinishedComesIn, Enum_CD11_Sounds_gt::AlbumAllSetsComplete);
}

void AlbumCompleteDialog::BeginNextPhase()
{
    // Set before Present, because UpdateView chooses the texts by it, and the next press of the
    // button must open packs instead of claiming.
    m_bIsNewAlbumAction = true;
    TheAlbum().BeginSecondPhase();
    Present(NextPhaseComesIn, Enum_CD11_Sounds_gt::AlbumSecondRound);
}

// The callers don't wait for this task, so the state is taken by value: a reference would point to
// a temporary string that is gone after the first wait.
Task<> AlbumCompleteDialog::Present(std::string state, Enum_CD11_Sounds_gt sound)
{
    // Lives until the coroutine ends, so input stays blocked until the animation is over and the
    // continue text is visible.
    const InputBlock block;
    UpdateView();
    ZQKitchenSoundsManager::Play(sound);
    co_await ZQAnimatorExt::PlayAsync(*m_animator, std::move(state));
    m_continueObject->SetActive(true);
}

// Whoever waits goes on, also when all dialogs are closed at once.
void AlbumCompleteDialog::OnRemoved()
{
    ZQ47UIDialog::OnRemoved();
    std::exchange(data.completeAction, {})();
}

void AlbumCompleteDialog::UpdateView() const
{
    const AlbumInfo& words = AlbumCollectionManager::GetAlbumInfo(TheAlbum().CurrentActivityName());
    const bool isFirst = m_albumId == 1;
    for (const auto& node : {m_completeIcon1, m_badge1}) node->SetActive(isFirst);
    for (const auto& node : {m_completeIcon2, m_badge2}) node->SetActive(!isFirst);
    // After phase 1 the title is phasesFinished[0], with icon 1 and badge 1; after phase 2 it is
    // phasesFinished[1], with the others. The announcement changes only the title and shows the
    // description: m_albumId is still 1 then, so the first icon stays.
    m_titleText->OnSetLanCfgId(m_bIsNewAlbumAction ? words.nextPhase : words.phasesFinished[isFirst ? 0 : 1]);
    m_descriptionText->GetNode().SetActive(m_bIsNewAlbumAction);
    m_descriptionText->OnSetLanCfgId(words.aboutNextPhase);
}

Task<> AlbumCompleteDialog::OnGetBtnClicked()
{
    if (m_bIsNewAlbumAction)
    {
        // The action is taken out before the dialog closes. Otherwise OnRemoved would release the
        // caller at once, before the packs have been opened.
        OnClose([complete = std::exchange(data.completeAction, {})] {
            AlbumOpenPackDialog::Show(TheAlbum().GetUserPackIds(), complete);
        });
        co_return;
    }
    m_animator->Play(Rests);
    // Read before the claim, so that the popup row looked up at the end is that of the album being
    // claimed.
    const std::string album = TheAlbum().CurrentActivityName();
    const auto receipt = TheAlbum().ClaimAlbum();
    // Only the first phase comes back to this dialog after its reward. The second phase goes on
    // below, and so does a claim without a receipt, which then has no reward to show.
    if (receipt && m_albumId != AlbumCollectionManager::SecondPhase)
    {
        co_await CommonRewardDialog::ShowRewardAnimation(*receipt);
        if (!IsDestory()) BeginNextPhase(); // else all dialogs were closed meanwhile, and the next arrival leads to it
        co_return;
    }

    // From here on the coroutine works with its locals alone, because the dialog is closed before
    // the reward is shown and its members can't be relied on.
    const Action<> complete = std::exchange(data.completeAction, {});
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    OnClose();
    if (receipt) co_await CommonRewardDialog::ShowRewardAnimation(*receipt);
    PopupDataConfig* row = PopupManager::Instance().GetPopupDataConfigByResourceName(album);
    // Once the album's popup row is no longer available, the finished popup comes in between and
    // takes over the callback.
    if (row && !row->IsAvailable())
        AlbumCollectionFinishHelper::ShowFinishedPopup(complete);
    else
        complete();
}
