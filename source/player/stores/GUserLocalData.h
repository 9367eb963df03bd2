#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/stores/PlayerStore.h"

// What others remember of this player on this phone only: it never goes into the cloud.
class GUserLocalData final : public PlayerStore, public ZQSingleton<GUserLocalData>
{
public:
    GUserLocalData() : PlayerStore("user_local_data.ndb") {}
};
