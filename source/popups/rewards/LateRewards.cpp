/*
 * Adds up receipts that couldn't be shown when they were paid, and shows the sum on request. Add
 * merges into it, Take empties it, and Show passes what Take gives to the reward dialog. Nothing
 * is granted here.
 */
#include "popups/rewards/LateRewards.h"

#include "framework/core/Singletons.h"
#include "map/root/SMain.h"
#include "player/PlayerHooks.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/loading/SceneLoading.h"

namespace
{
struct Waiting
{
    std::optional<RewardReceipt> sum;
};
std::optional<RewardReceipt>& Sum() { return Singletons::The<Waiting>().sum; }
} // namespace

PLUG_IN(LateRewards)
{
    // The sum tells of goods paid into the former save, so it is dropped with that save.
    PlayerHooks::onSaveReplaced.Add("LateRewards", [] { Sum().reset(); });
}

void LateRewards::Add(const RewardReceipt& paid)
{
    const RewardReceipt before = Sum().value_or(RewardReceipt());
    // Duplicates stay, as each entry stands for an exchange with diamonds of its own: [7] and [7,
    // 9] give [7, 7, 9].
    std::vector<int> exchanged = before.ExchangedAvatars();
    exchanged.insert(exchanged.end(), paid.ExchangedAvatars().begin(), paid.ExchangedAvatars().end());
    Sum() = RewardReceipt::AlreadyGranted(before.Reward() + paid.Reward(), std::move(exchanged));
}

void LateRewards::ShowOrAdd(const RewardReceipt& paid)
{
    if (SMain::IsHidden() || SceneLoading::IsShown())
        Add(paid);
    else
        CommonRewardDialog::ShowRewardAnimation(paid);
}

std::optional<RewardReceipt> LateRewards::Take() { return std::exchange(Sum(), std::nullopt); }

Task<> LateRewards::Show()
{
    constexpr int KeptSafe = 9401504;
    // Emptied before the dialog waits, so a receipt added meanwhile starts a new sum.
    if (const auto paid = Take())
        co_await CommonRewardDialog::ShowRewardAnimation(
            *paid, {.subTitle = ZQLanguageManager::Instance().GetLanString(KeptSafe)});
}
