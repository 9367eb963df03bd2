#include "config/AddressableAssetManager.h"
#include "events/passes/daily_tasks/DailyTaskConfig.h"

PLUG_IN(DailyTasks) { AddToCatalogue<DailyTaskConfig>(); }
