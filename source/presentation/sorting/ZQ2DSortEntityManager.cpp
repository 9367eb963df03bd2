/*
 * Registers the sort manager for ZQ2DSortEntity under its name without template argument.
 */
#include "presentation/sorting/ZQ2DSortEntityManager.h"

static const RegisteredComponent<ZQ2DSortEntityManager<ZQ2DSortEntity>> registeredSortManager("ZQ2DSortEntityManager");
