/*
 * Adds the PermanentPackConfig type to the catalogue by means of a plug-in.
 */
#include "config/AddressableAssetManager.h"
#include "offers/permanent_pack/PermanentPackConfig.h"

PLUG_IN(PermanentPack) { AddToCatalogue<PermanentPackConfig>(); }
