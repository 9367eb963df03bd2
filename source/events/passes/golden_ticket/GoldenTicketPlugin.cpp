#include "config/AddressableAssetManager.h"
#include "events/passes/golden_ticket/GoldenTicketActivityConfig.h"
#include "events/passes/golden_ticket/GoldenTicketFinalRewardConfig.h"
#include "events/passes/golden_ticket/GoldenTicketRewardConfig.h"

PLUG_IN(GoldenTicket)
{
    AddToCatalogue<GoldenTicketActivityConfig, GoldenTicketRewardConfig, GoldenTicketFinalRewardConfig>();
}
