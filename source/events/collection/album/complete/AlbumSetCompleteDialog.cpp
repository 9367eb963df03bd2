/*
 * Pays out full card sets in the order of their ids. OnShowed starts a single loop, which for each
 * set that is still due brings in its bar, claims the reward and lets the gift box fly off,
 * waiting for one to end before the next begins. Finish then closes the dialog and passes the
 * caller's completeAction either to the album's own dialog or straight back. The action is taken
 * out of data before it is used, so OnRemoved releases the caller only if nobody has done so yet.
 */
#include "events/collection/album/complete/AlbumSetCompleteDialog.h"

#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/cards/AlbumSetBar.h"
#include "events/collection/album/complete/AlbumCompleteDialog.h"
#include "events/collection/album/pages/AlbumSamples.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_DIALOG(AlbumSetCompleteDialog);

namespace
{
constexpr const char *ComesIn = "SetComplete_in", *GoesOut = "SetComplete_out";
} // namespace

AlbumSetCompleteDialog::Data AlbumSetCompleteDialog::Sample() { return {.setIds = {1}}; }
Task<> AlbumSetCompleteDialog::SetStage() { return AlbumSamples::WithFullSet(); }

Task<> AlbumSetCompleteDialog::Show(std::vector<int> setIds, Action<> completeAction)
{
    const auto dialog = co_await ZQUIDialogManager::ShowDialog<AlbumSetCompleteDialog>(
        {.setIds = std::move(setIds), .completeAction = completeAction}, ZQUIDialogManager::WhenBusy::WaitForTurn);
    // No dialog means no OnRemoved, so the caller is released here.
    if (!dialog) completeAction();
}

void AlbumSetCompleteDialog::Bind(Binder& b)
{
    b.Node("", m_animator);
    b.Animation("", ComesIn);
    b.Animation("", GoesOut);
    b.Node("Bg/SetsBar", m_setBar);
    b.Node("Bg/SetsBar/mask/bg/giftbox", m_giftBox);
}

void AlbumSetCompleteDialog::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    // A reward covers the dialog and shows it again afterwards; a second loop would then run
    // beside the first.
    if (!std::exchange(m_isStarted, true)) ProcessSetCompleteAction();
}

Task<> AlbumSetCompleteDialog::ProcessSetCompleteAction()
{
    for (const int id : data.setIds)
    {
        if (IsDestory()) co_return; // all dialogs were closed during a reward: the next arrival leads to the other sets
        if (TheAlbum().IsSetRewardDue(id)) // the cards in an earlier set's reward may have led to it already
            co_await ShowSetCompleteReward(*TheAlbum().GetSetConfig(id));
    }
    Finish();
}

// Whoever waits goes on, also when all dialogs are closed at once.
void AlbumSetCompleteDialog::OnRemoved()
{
    ZQ47UIDialog::OnRemoved();
    std::exchange(data.completeAction, {})();
}

Task<> AlbumSetCompleteDialog::ShowSetCompleteReward(const AlbumSetConfig& set)
{
    using Sound = Enum_CD11_Sounds_gt;
    // Started but not awaited: the gift box view loads while the bar comes in. The handle is kept
    // to the end of the coroutine, past the moment the view is needed.
    const auto ahead = ZQAsyncLoader::LoadAssetAsync<Template>(ZQGiftBoxRewardView::Prefab);
    {
        // The block covers the entrance only and ends with this scope, before the reward is
        // claimed.
        const InputBlock block;
        m_setBar->SetData(set, /*ignoreProgress=*/true);
        // The box was hidden when the previous set's reward flew off, so it has to be switched on
        // again for this one.
        m_giftBox->GetNode().SetActive(true);
        ZQKitchenSoundsManager::Play(Sound::AlbumSetCompleteTick);
        co_await ZQAnimatorExt::PlayAsync(*m_animator, ComesIn);
    }
    const auto receipt = TheAlbum().ClaimSet(set.id);
    // Nothing was paid, so no box flies; the loop goes on with the next set.
    if (!receipt) co_return;
    ZQKitchenSoundsManager::Play(Sound::AlbumSetCompleteReward);
    // Taken from the box on the bar, which is then hidden, so that the flying one seems to be the
    // same box.
    GiftBoxParam box = m_giftBox->Param();
    box.duration = 0.54f;
    m_giftBox->GetNode().SetActive(false);
    m_animator->Play(GoesOut, 0.0f);
    co_await ZQGiftBoxRewardView::ShowRewardAnimation(box, *receipt,
                                                      {.title = GiftBoxOptions::YourReward(), .MaskVisibility = false});
}

void AlbumSetCompleteDialog::Finish()
{
    // Taken out before closing, or OnRemoved would release the caller while the album's dialog is
    // still to come.
    const Action<> complete = std::exchange(data.completeAction, {});
    OnClose([complete] {
        // Asked only after the last claim and once this dialog closes, so that the sets just paid
        // are counted.
        if (TheAlbum().IsAlbumToBeFinished())
            AlbumCompleteDialog::Show(complete);
        else
            complete();
    });
}
