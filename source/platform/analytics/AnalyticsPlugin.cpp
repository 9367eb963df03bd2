#include "config/AddressableAssetManager.h"
#include "platform/analytics/CD19_Statistics.h"
#include "platform/analytics/QtrProConfig.h"

PLUG_IN(Analytics) { AddToCatalogue<CD19_Statistics, QtrProConfig>(); }
