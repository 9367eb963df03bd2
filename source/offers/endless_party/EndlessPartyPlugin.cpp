#include "config/AddressableAssetManager.h"
#include "offers/endless_party/EndlessPartyRewardConfig.h"

PLUG_IN(EndlessParty) { AddToCatalogue<EndlessPartyRewardConfig>(); }
