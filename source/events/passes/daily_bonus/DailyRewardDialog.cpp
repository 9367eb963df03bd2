/*
 * Presents a claimed reward as cells that pop up at a given world position and then fly off, with
 * no click needed. ShowReward hands RewardQueue a way to open the dialog, and the shown dialog
 * runs Collect once. Collect builds the cells, waits out their tweens, hands them over to the
 * flight and closes the dialog.
 */
#include "events/passes/daily_bonus/DailyRewardDialog.h"

#include "engine/animation/Tween.h"
#include "engine/scene/Template.h"
#include "engine/ui/Layout.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/RewardFlights.h"
#include "popups/rewards/RewardQueue.h"
#include "popups/rewards/RewardSamples.h"
#include "popups/rewards/ZQRewardItem.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_DIALOG(DailyRewardDialog);

DailyRewardDialog::Data DailyRewardDialog::Sample()
{
    return {.rewards = ZQRewardHelper::BuildRewardList(RewardSamples::Five())};
}

namespace
{
Task<Ref<Node>> OpenRewardDialog(DailyRewardDialog::Data data)
{
    const auto dialog =
        co_await ZQUIDialogManager::ShowDialog<DailyRewardDialog>(data, ZQUIDialogManager::WhenBusy::WaitForTurn);
    co_return dialog ? dialog->GetNode() : nullptr;
}
} // namespace

Task<> DailyRewardDialog::ShowReward(RewardReceipt receipt, Vec2 startPosition)
{
    // A receipt without goods opens nothing, and the caller's await ends here.
    if (!RewardQueue::HasGoods(receipt.Reward())) co_return;
    const auto open = [startPosition](const RewardReceipt& granted) {
        return OpenRewardDialog({ZQRewardHelper::BuildRewardList(granted.Reward()), startPosition});
    };
    co_await RewardQueue::Show(receipt, {.open = open});
}

void DailyRewardDialog::Bind(Binder& b) { b.Node("Bg/content", m_content); }

void DailyRewardDialog::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsShowAni = ZQUIDialogOptionsShowAni::None;
}

void DailyRewardDialog::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    // The exchange sets the flag on the first showing, so a later one doesn't build and fly the
    // cells again.
    if (!IsDestory() && !std::exchange(m_isCollected, true)) Collect();
}

Task<> DailyRewardDialog::Collect()
{
    constexpr float Largest = 1.5f, Final = 1.4f, GrowSeconds = 0.2f, SettleSeconds = 0.1f;
    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(CellPrefab);
    std::vector<Ref<ZQRewardItem>> cells;
    m_content->GetNode().SetPosition(data.StartPosition);
    for (const RewardObject& reward : data.rewards)
    {
        // Without the prefab there are no cells, but the rest still runs, so that the dialog
        // closes.
        if (!prefab) break;
        ZQRewardItem& cell = prefab->Instantiate(&m_content->GetNode()).GetOrAdd<ZQRewardItem>();
        cell.SetReward(reward);
        cell.HideCountText();
        Tween(cell)
            .Then(ScaleTo(cell.GetNode(), Largest), GrowSeconds)
            .Then(ScaleTo(cell.GetNode(), Final), SettleSeconds);
        cells.emplace_back(&cell);
    }
    m_content->Rebuild();
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::RewardPopupShow);
    // The cells' tweens run side by side, so one wait of 0.2 + 0.1 = 0.3 seconds covers them all.
    co_await Seconds(GrowSeconds + SettleSeconds);
    if (!IsDestory())
    {
        const InputBlock block; // the map lies open below
        co_await RewardFlights::Begin(std::move(cells), std::make_unique<CurrencyFreeze>());
    }
    // The node is asked for again, as the dialog may have gone during the awaits above.
    if (GetNode()) co_await RewardQueue::UntilCovered(*GetNode());
    OnClose();
}
