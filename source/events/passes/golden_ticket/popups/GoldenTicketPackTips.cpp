/*
 * Opens one dialog class with either of two prefabs, chosen by kind.
 */
#include "events/passes/golden_ticket/popups/GoldenTicketPackTips.h"

REGISTER_DIALOG(GoldenTicketPackTips);

Task<> GoldenTicketPackTips::Show(Kind kind)
{
    co_await ZQUIDialogManager::ShowDialog<GoldenTicketPackTips>(kind == Kind::Super ? SuperPrefab : Prefab);
}
