#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/stores/PlayerStore.h"

// The live events' saved values. It also carries a copy of the offer strategy's state file through the cloud save.
class GUserActivityData final : public PlayerStore, public ZQSingleton<GUserActivityData>
{
public:
    GUserActivityData() : PlayerStore("user_activity_data.ndb") {}
    static GUserActivityData ReadFromMemory(std::span<const std::uint8_t> bytes) { return GUserActivityData(bytes); }

    void SyncZQGiftData();    // copies that file into the store, before an upload
    void RestoreZQGiftData(); // writes it back after a restore, if the store has a copy

private:
    explicit GUserActivityData(std::span<const std::uint8_t> bytes) : PlayerStore(bytes) {}
};
