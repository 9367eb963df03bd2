/*
 * Settles what the album still owes the player, in two steps that each take a completion action.
 * The first pays out a gift bag that is over, the second shows what waits in the album itself.
 * Every path either calls the action or hands it on to the dialog it opens. The album step opens
 * at most one dialog in a run, so the order of its checks is the order of priority.
 */
#include "events/collection/album/AlbumSettlement.h"

#include "events/collection/album/AlbumCollectionFinishHelper.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/AlbumSpriteCacheManager.h"
#include "events/collection/album/complete/AlbumCompleteDialog.h"
#include "events/collection/album/complete/AlbumSetCompleteDialog.h"
#include "events/collection/album/giftbag/AlbumGiftBag.h"
#include "events/collection/album/packs/AlbumOpenPackDialog.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/schedule/PopupManager.h"
#include "ui/language/ZQLanguageManager.h"

namespace
{
// The receipt and the action are taken by value, because the coroutine still needs them after its
// caller has moved on.
Task<> ShowLeftovers(RewardReceipt receipt, Action<> complete)
{
    constexpr int GiftBagLeftovers = 9304504;
    co_await CommonRewardDialog::ShowRewardAnimation(
        std::move(receipt), {.title = ZQLanguageManager::Instance().GetLanString(GiftBagLeftovers)});
    complete();
}

bool IsLongOver(const PopupDataConfig& row)
{
    // The row expires a day after its last day, so that day is taken off first. With an expiry on
    // 31 May at midnight, the last day is 30 May, and the album is long over once 29 June at
    // midnight has passed.
    constexpr std::chrono::days LastDay{1}, Kept{30};
    return ZQTimeSystem::GetCurrentDateTime() - (row.GetExpireDateTime() - LastDay) > Kept;
}
} // namespace

void AlbumSettlement::CheckAlbumCollectionGiftBagStatus(Action<> complete)
{
    if (!ZQTimeSystem::IsNetworkTimeValid()) return complete();
    AlbumCollectionManager& album = TheAlbum();
    PopupDataConfig* row =
        PopupManager::Instance().GetPopupDataConfigByResourceName(AlbumCollectionManager::GiftBagRow);
    // A missing row counts as over here, so a reward that is still owed gets settled even if the
    // bag has left the schedule.
    const bool isOver = !row || !row->IsAvailable() || TheGiftBag().PurchaseActionCrossesCycles();
    const bool isAlbumFull = album.IsAlbumCollectionComplete(AlbumCollectionManager::SecondPhase);
    // A full album whose bag is claimed keeps the purchase, so that no other bag is offered.
    if (!isOver && !(isAlbumFull && TheGiftBag().ExsitNotObtainedGiftBagReward())) return complete();
    // Without a receipt there is nothing to show, and the action is called at once.
    if (const auto receipt = TheGiftBag().SettleGiftBag())
        ShowLeftovers(*receipt, complete);
    else
        complete();
}

void AlbumSettlement::CheckAlbumCollectionStatus(Action<> complete)
{
    AlbumCollectionManager& album = TheAlbum();
    if (!album.IsAlbumOpened()) return complete();
    PopupDataConfig* row = album.ScheduleRow();
    // Unlike the gift bag, an album whose row is missing does not count as over, so its data is
    // not cleared for that reason.
    const bool isOver = row && !row->IsAvailable();
    if (isOver)
    {
        // On a clock that is ahead it only looks over: nothing is taken until the server has told the time.
        if (!ZQTimeSystem::IsNetworkTimeValid()) return complete();
        // Must come before GetUserPackIds below, or packs of an ended album could still be opened.
        // Completed sets are still looked at until the album is long over.
        album.ClearUserPack();
        if (IsLongOver(*row))
        {
            album.ResetAllData();
            // Sent after the reset, so that listeners, the sprite cache among them, find the album
            // already cleared.
            ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
            return complete();
        }
    }

    // Starts loading the pictures early, without waiting, since the dialogs below may need them.
    AlbumSpriteCacheManager::Instance().UpdateStatus();
    if (const auto packs = album.GetUserPackIds(); !packs.empty())
        AlbumOpenPackDialog::Show(packs, complete);
    else if (const auto sets = album.GetCompletedUnclaimedSetIds(); !sets.empty())
        AlbumSetCompleteDialog::Show(sets, complete);
    else if (album.IsAlbumToBeFinished())
        AlbumCompleteDialog::Show(complete);
    else if (isOver)
        AlbumCollectionFinishHelper::ShowFinishedPopup(complete);
    else
        complete();
}
