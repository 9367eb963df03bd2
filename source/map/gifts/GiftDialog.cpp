/*
 * Runs two gift dialogs from claim to close. Show claims first, so the goods are granted before
 * anything appears, then hands the receipt to RewardQueue with a function that opens the dialog.
 * The button and the back key share one handler, which flies the rewards to the currency bar,
 * waits for the queue and closes.
 */
#include "map/gifts/GiftDialog.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "map/gifts/EntryGifts.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/RewardQueue.h"
#include "popups/rewards/RewardRows.h"
#include "popups/rewards/RewardSamples.h"
#include "ui/binding/ZQUIButton.h"

#include <algorithm>

REGISTER_DIALOG(RerunRewardDialog);
REGISTER_DIALOG(ZQNewVersionRewardDialog);

namespace
{
template <class Dialog>
Task<Ref<Node>> OpenGiftDialog(GiftDialog::Data data)
{
    const auto dialog = co_await ZQUIDialogManager::ShowDialog<Dialog>(data, ZQUIDialogManager::WhenBusy::WaitForTurn);
    co_return dialog ? dialog->GetNode() : nullptr;
}

template <class Dialog>
Task<> ShowGift(const RewardReceipt& receipt, GiftDialog::Data data)
{
    // The lambda holds its own copy of the data, as the queue may open the dialog after this
    // function has returned.
    return RewardQueue::Show(receipt, {.open = [data](const RewardReceipt&) { return OpenGiftDialog<Dialog>(data); }});
}

GiftDialog::Data EnergyFirst(const CommomRewardData& gift)
{
    std::vector<RewardObject> rewards = ZQRewardHelper::BuildRewardList(gift);
    // Entries of type THEW move to the front and both groups keep their order: A, THEW, B becomes
    // THEW, A, B.
    std::ranges::stable_partition(rewards, [](const RewardObject& one) { return one.mType == CurrencyType::THEW; });
    return {rewards};
}
} // namespace

void GiftDialog::BindGift(Binder& b, std::string_view claimButton)
{
    b.Node("Bg/Content", m_content);
    b.Node(claimButton, m_btnGet);
    b.Button(claimButton, this, &GiftDialog::OnClaimBtnClicked);
}

void GiftDialog::OnShow()
{
    constexpr int ItemsPerRow = 5;
    ZQ47UIDialog::OnShow();
    // Only on the first show, or showing the same dialog again would fill the rows a second time.
    if (IsFirstShow()) m_content->Fill(data.rewards, ItemsPerRow);
}

bool GiftDialog::OnEscapePressed()
{
    OnClaimBtnClicked();
    return true;
}

Task<> GiftDialog::OnClaimBtnClicked()
{
    // Tests and sets in one step: the handler is suspended during the flight, and a second tap or
    // the back key can arrive meanwhile.
    if (std::exchange(m_isClaimed, true)) co_return;
    m_btnGet->SetEnable(false);
    // As a local of the coroutine it lives through the flight and the wait for the queue.
    const CurrencyBarState bar(CurrencyType::ALL);
    co_await EndOfFrame(); // the bar's icons, which the rewards fly to, have their places by then
    if (m_content) co_await m_content->Collect();
    if (GetNode()) co_await RewardQueue::UntilCovered(*GetNode());
    OnClose();
}

// ---- the two gifts

GiftDialog::Data RerunRewardDialog::Sample()
{
    using enum Props::Item;
    // The same amounts as GiftAfter grants for more than 14 days, its largest gift.
    return EnergyFirst({.PropsDictionary = {{UnlimitedEnergyOneMinute, 60},
                                            {DoubleProfitUnlimited, 600},
                                            {UltraCookerUnlimited, 2700},
                                            {InstantCookUnlimited, 1800}}});
}

Task<> RerunRewardDialog::Show()
{
    if (const auto receipt = ReturnReward::Claim())
        co_await ShowGift<RerunRewardDialog>(*receipt, EnergyFirst(receipt->Reward()));
}

GiftDialog::Data ZQNewVersionRewardDialog::Sample() { return {ZQRewardHelper::BuildRewardList(RewardSamples::Five())}; }

Task<> ZQNewVersionRewardDialog::Show()
{
    if (const auto receipt = NewVersionReward::Claim())
        co_await ShowGift<ZQNewVersionRewardDialog>(*receipt, {ZQRewardHelper::BuildRewardList(receipt->Reward())});
}
