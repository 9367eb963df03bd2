#pragma once

#include "framework/ZQSingleton.h"
#include "player/PlayerStore.h"

// What others remember of this player on this phone only: it never goes into the cloud.
class GUserLocalData final : public PlayerStore, public ZQSingleton<GUserLocalData>
{
public:
    GUserLocalData() : PlayerStore("user_local_data.ndb") {}
};
