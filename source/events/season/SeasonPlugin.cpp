/*
 * Registers the four config tables of a season: path gifts, wheel slots, decoration tasks and
 * lines of dialogue.
 */
#include "config/AddressableAssetManager.h"
#include "events/season/ConversationConfig.h"
#include "events/season/DecorationConfig.h"
#include "events/season/SeasonActivityRewardConfig.h"
#include "events/season/SeasonWheelConfig.h"

PLUG_IN(Season)
{
    AddToCatalogue<SeasonActivityRewardConfig, SeasonWheelConfig, DecorationConfig, ConversationConfig>();
}
