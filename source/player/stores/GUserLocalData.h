#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/stores/PlayerStore.h"

// Values that features keep on this device only: they never go to the cloud save.
class GUserLocalData final : public PlayerStore, public ZQSingleton<GUserLocalData>
{
public:
    GUserLocalData() : PlayerStore("user_local_data.ndb") {}
    static GUserLocalData ReadFromMemory(std::span<const std::uint8_t> bytes) { return GUserLocalData(bytes); }

private:
    explicit GUserLocalData(std::span<const std::uint8_t> bytes) : PlayerStore(bytes) {}
};
