/*
 * Shows rewards in a dialog, one request after another. A receipt goes straight to RewardQueue,
 * while a gift is first granted and turned into a receipt. When the turn has come, the queue calls
 * back to open the dialog. OnShow then sets the titles and OnShowed starts Play, which runs the
 * panel and closes the dialog at the end.
 */
#include "popups/rewards/CommonRewardDialog.h"

#include "engine/assets/Assets.h"
#include "player/rewards/RewardClaim.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/RewardQueue.h"
#include "popups/rewards/RewardSamples.h"
#include "ui/language/ZQLanguageManager.h"

REGISTER_DIALOG(CommonRewardDialog);

namespace
{
bool IsWorthADialog(const CommomRewardData& reward)
{
    return RewardQueue::HasGoods(reward) || !reward.AvatarIds.empty();
}

RewardReceipt GrantGift(const CommomRewardData& gift)
{
    // The test below looks at the gift as it came in, not at the converted one. Avatars alone take
    // the lower path: GrantRewards pays them, and the receipt is built from the reward alone,
    // without a list of exchanged avatars.
    const CommomRewardData converted = CommomRewardData::BuildRewardData(gift);
    if (RewardQueue::HasGoods(gift)) return RewardClaim::Grant(converted);
    ZQRewardHelper::GrantRewards(converted);
    return RewardReceipt::AlreadyGranted(converted);
}

Task<Ref<Node>> OpenRewardDialog(CommonRewardDialog::Data data)
{
    const auto dialog = co_await ZQUIDialogManager::ShowDialog<CommonRewardDialog>(
        std::move(data), ZQUIDialogManager::WhenBusy::WaitForTurn);
    // Null tells the queue that there is no view, so it ends the turn without waiting for one to
    // close.
    co_return dialog ? dialog->GetNode() : nullptr;
}

Task<> ShowInTurn(RewardReceipt receipt, RewardDialogOptions options)
{
    // Captures the options by copy, because ShowInTurn can return long before the queue calls
    // this.
    const auto open = [options](RewardReceipt shown) { return OpenRewardDialog({std::move(shown), options}); };
    return RewardQueue::Show(std::move(receipt), {.open = open, .coinWorld = options.worldId});
}
} // namespace

CommonRewardDialog::Data CommonRewardDialog::Sample()
{
    constexpr int ThankYou = 9100029;
    return {RewardReceipt::AlreadyGranted(RewardSamples::Five()),
            {.subTitle = ZQLanguageManager::Instance().GetLanString(ThankYou)}};
}

Task<> CommonRewardDialog::ShowRewardAnimation(RewardReceipt receipt, RewardDialogOptions options)
{
    if (IsWorthADialog(receipt.Reward())) co_await ShowInTurn(std::move(receipt), std::move(options));
}

Task<> CommonRewardDialog::ShowReward(CommomRewardData reward, RewardDialogOptions options)
{
    if (IsWorthADialog(reward)) co_await ShowInTurn(GrantGift(reward), std::move(options));
}

Task<> CommonRewardDialog::ShowDiamondReward(int diamond, RewardDialogOptions options)
{
    return ShowReward({.diamond = diamond}, std::move(options));
}

Task<> CommonRewardDialog::ShowCoinReward(int coin, RewardDialogOptions options)
{
    return ShowReward({.coin = coin}, std::move(options));
}

Task<> CommonRewardDialog::ShowPropsReward(const Props& props, RewardDialogOptions options)
{
    return ShowReward({.PropsDictionary = props}, std::move(options));
}

void CommonRewardDialog::DelayAutoCollectReward(float delaySeconds)
{
    // Runs when the delay is over, not now: a dialog that has closed meanwhile gives null, and
    // nothing is pressed.
    RewardPanel::DelayAutoCollectReward(delaySeconds, []() -> RewardPanel* {
        const auto dialog = ZQUIDialogManager::GetDialog<CommonRewardDialog>();
        return dialog ? dialog->m_panel.Get() : nullptr;
    });
}

void CommonRewardDialog::CacheResource() { Assets::LoadTemplate(Prefab); }

void CommonRewardDialog::Bind(Binder& b) { b.Node("", m_panel); }

void CommonRewardDialog::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsShow = data.options.RewardDialogOptionsShow;
}

void CommonRewardDialog::OnShow()
{
    constexpr int YourReward = 9100045;
    ZQ47UIDialog::OnShow();
    // Titles are set once only, as SetTitles crops the rows by the subtitle's height at every
    // call. With a subtitle 40 high, a second call would take 80 from them.
    if (!m_panel || std::exchange(m_isSetUp, true)) return;
    const std::string& title = data.options.title;
    m_panel->SetTitles(title.empty() ? ZQLanguageManager::Instance().GetLanString(YourReward) : title,
                       data.options.subTitle);
}

void CommonRewardDialog::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    // Without this flag, coming back from under another dialog would start a second Play of the
    // same receipt.
    if (m_panel && !std::exchange(m_isRewardDisplayed, true)) Play();
}

Task<> CommonRewardDialog::Play()
{
    using enum RewardPanel::Collection;
    co_await m_panel->Play(data.receipt, {.itemPerRow = 5, .worldId = data.options.worldId},
                           data.options.autoCollection ? Automatic : ByTap);
    // The node may be gone after the collection. If card packs follow, this keeps the dialog up
    // until their page is there or turns out not to come; otherwise it returns at once.
    if (GetNode()) co_await RewardQueue::UntilCovered(*GetNode());
    OnClose();
}
