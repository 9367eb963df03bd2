#include "config/AddressableAssetManager.h"
#include "events/passes/novice_award/NoviceAwardConfig.h"

PLUG_IN(NoviceAward) { AddToCatalogue<NoviceAwardConfig>(); }
