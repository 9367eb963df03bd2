#include "config/AddressableAssetManager.h"
#include "events/collection/drink_mixer/DrinkMixerConfig.h"

PLUG_IN(DrinkMixer) { AddToCatalogue<DrinkMixerConfig>(); }
