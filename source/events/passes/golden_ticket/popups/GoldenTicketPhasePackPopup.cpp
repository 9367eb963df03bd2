/*
 * Lists the paid rows up to the player's level and leads on to the dialog that sells the pass.
 * OnStart fills the list once and listens for the purchase. CloseIfBought then closes the popup,
 * either on that event or when the popup is showed again.
 */
#include "events/passes/golden_ticket/popups/GoldenTicketPhasePackPopup.h"

#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/passes/golden_ticket/popups/GoldenTicketMainPackPopup.h"
#include "events/passes/golden_ticket/popups/GoldenTicketShopRewardItem.h"
#include "framework/events/ZQEventDispatcher.h"
#include "ui/binding/Binder.h"

REGISTER_DIALOG(GoldenTicketPhasePackPopup);

// Some levels into the month, so that there is something to win.
Task<> GoldenTicketPhasePackPopup::SetStage()
{
    constexpr int SomeScore = 200;
    ThePass().IncreaseScore(SomeScore, /*isDifficultLevel=*/false);
    co_return;
}

Task<> GoldenTicketPhasePackPopup::ShowPhasePack(Action<> completeCallback)
{
    const auto popup = co_await ZQUIDialogManager::ShowDialog<GoldenTicketPhasePackPopup>(
        ThePass().MonthAsset(ResourceName) + ".prefab", ZQUIDialogManager::WhenBusy::WaitForTurn);
    BindOutsideQueue(popup, ResourceName, std::move(completeCallback));
}

void GoldenTicketPhasePackPopup::Bind(Binder& b)
{
    PassPopup::Bind(b);
    b.Node("Bg/ScrollView/Viewport/Content", m_awardContent);
    b.Node("Bg/RewardItem", m_awardItemPrefab);
    b.Button("Bg/btn_activate",
             [] { GoldenTicketMainPackPopup::ShowMainPack(GoldenTicketMainPackPopup::FromPhasePack); });
}

void GoldenTicketPhasePackPopup::OnStart()
{
    PassPopup::OnStart();
    ZQEventDispatcher::AddEventAction(GoldenTicketManager::OnGoldenTicketPurchasedChanged, this,
                                      &GoldenTicketPhasePackPopup::CloseIfBought);
    for (const auto* row : ThePass().GetCurrentActivityRewardConfigs())
    {
        // The current level itself counts: at level 3, a paid row of level 3 is listed and one of
        // level 4 is not.
        if (!row->IsPaid() || row->level > ThePass().GetCurrentActLevel()) continue;
        Node& cell = Instantiate(*m_awardItemPrefab, m_awardContent);
        // Switches the copy on, whatever state the template in the prefab has.
        cell.SetActive(true);
        cell.GetOrAdd<GoldenTicketShopRewardItem>().SetData(*row);
    }
}

void GoldenTicketPhasePackPopup::OnShow()
{
    PassPopup::OnShow();
    ThePass().UpdateUserLevelWhenPhasePackDisplay();
}

void GoldenTicketPhasePackPopup::OnShowed()
{
    PassPopup::OnShowed();
    // Asks again here, because the purchase event does nothing while this popup is out of view.
    CloseIfBought();
}

// An order may come late, also below the dialog that sells the tickets.
void GoldenTicketPhasePackPopup::CloseIfBought()
{
    // Both conditions matter: the event may come while another dialog is in front, and OnShowed
    // calls this without any purchase.
    if (IsInView() && ThePass().IsGoldenTicketPackPurchased()) OnClose();
}
