/*
 * Opens the tips dialog when its turn comes and hands it the action to run on dismissal.
 */
#include "events/passes/golden_ticket/popups/GoldenTicketTips.h"

REGISTER_DIALOG(GoldenTicketTips);

Task<> GoldenTicketTips::ShowTips(std::function<void()> dismissAction)
{
    co_await ZQUIDialogManager::ShowDialog<GoldenTicketTips>({std::move(dismissAction)},
                                                             ZQUIDialogManager::WhenBusy::WaitForTurn);
}
