/*
 * Tells the player that the pass is finished, either because the month is over or because
 * everything is claimed. The month's state picks the texts and decides whether closing settles the
 * month. The rewards follow after the dialog has closed, and then the caller's callback runs.
 */
#include "events/passes/golden_ticket/popups/GoldenTicketFinishedPopup.h"

#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(GoldenTicketFinishedPopup);

namespace
{
constexpr int Title = 9304032, SubTitle = 9304033, PrizesAreLeft = 9408040, AllClaimed = 9408041, OkText = 9100004,
              ClaimText = 9100075;

bool IsMonthOver() { return ThePass().MonthsSinceStart() > 0; }
} // namespace

Task<> GoldenTicketFinishedPopup::Show(Action<> completeCallback)
{
    const auto dialog = co_await ZQUIDialogManager::ShowDialog<GoldenTicketFinishedPopup>(
        ThePass().MonthAsset("GoldenTicketFinished") + ".prefab", {completeCallback},
        ZQUIDialogManager::WhenBusy::WaitForTurn);
    // An opened dialog carries the callback and runs it after the rewards; without one it must run
    // here, or the caller would wait forever.
    if (!dialog) completeCallback();
}

void GoldenTicketFinishedPopup::Bind(Binder& b)
{
    b.Node("Bg/Text", m_text);
    b.Node("Bg/btn_ok/Text", m_buttonText);
    b.Button("Bg/btn_ok", this, &GoldenTicketFinishedPopup::OnCollect);
}

void GoldenTicketFinishedPopup::OnStart()
{
    m_text->OnSetLanCfgId(IsMonthOver() ? PrizesAreLeft : AllClaimed);
    m_buttonText->OnSetLanCfgId(IsMonthOver() ? ClaimText : OkText);
}

void GoldenTicketFinishedPopup::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsShow = ZQUIDialogOptionsShow::HidePrevious;
}

// The back key does the same as the button, so it can't skip the settlement.
bool GoldenTicketFinishedPopup::OnEscapePressed()
{
    OnCollect();
    return true;
}

// A player who has claimed everything early keeps the pass's other benefits until the month is over.
void GoldenTicketFinishedPopup::OnCollect()
{
    // Taken out before OnClose, which thus finds no callback left: it is to run after the rewards.
    const Action<> complete = std::exchange(data.CompleteCallback, {});
    const auto receipt = IsMonthOver() ? ThePass().SettleMonth() : std::nullopt;
    OnClose();
    ShowRewards(receipt.value_or(RewardReceipt()), complete);
}

// Not awaited by OnCollect, so it takes its arguments by value. It runs on after OnClose and uses
// no members of the dialog.
Task<> GoldenTicketFinishedPopup::ShowRewards(RewardReceipt receipt, Action<> complete)
{
    const ZQLanguageManager& texts = ZQLanguageManager::Instance();
    co_await CommonRewardDialog::ShowRewardAnimation(
        std::move(receipt), {.title = texts.GetLanString(Title), .subTitle = texts.GetLanString(SubTitle)});
    complete();
}
