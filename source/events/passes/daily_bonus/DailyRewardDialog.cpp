#include "events/passes/daily_bonus/DailyRewardDialog.h"

#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/RewardQueue.h"
#include "popups/rewards/RewardRows.h"
#include "popups/rewards/RewardSamples.h"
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
    if (!RewardQueue::HasGoods(receipt.Reward())) co_return;
    const auto open = [startPosition](const RewardReceipt& granted) {
        return OpenRewardDialog({ZQRewardHelper::BuildRewardList(granted.Reward()), startPosition});
    };
    co_await RewardQueue::Show(receipt, {.open = open, .packsToOpen = RewardHooks::ownedCardPacks});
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
    if (!IsDestory() && !std::exchange(m_isCollected, true)) Collect();
}

Task<> DailyRewardDialog::Collect()
{
    constexpr int ItemsPerRow = 5;
    constexpr float LookingSeconds = 0.4f;
    m_content->GetNode().SetPosition(data.StartPosition);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::RewardPopupShow);
    co_await m_content->Show(data.rewards, ItemsPerRow);
    co_await Seconds(LookingSeconds);
    if (m_content) co_await m_content->Collect();
    if (GetNode()) co_await RewardQueue::UntilCovered(*GetNode());
    OnClose();
}
