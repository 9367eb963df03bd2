#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/stores/PlayerStore.h"

// What the live events remember. The offers' own file travels to the cloud in here.
class GUserActivityData final : public PlayerStore, public ZQSingleton<GUserActivityData>
{
public:
    GUserActivityData() : PlayerStore("user_activity_data.ndb") {}
    static GUserActivityData ReadFromMemory(std::span<const std::uint8_t> bytes) { return GUserActivityData(bytes); }

    void SyncZQGiftData();    // copies the offers' file into this store: before it goes up
    void RestoreZQGiftData(); // and back, when it has come down; without a copy the file stays

private:
    explicit GUserActivityData(std::span<const std::uint8_t> bytes) : PlayerStore(bytes) {}
};
