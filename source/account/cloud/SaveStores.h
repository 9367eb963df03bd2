#pragma once

#include "engine/base/PlugList.h"
#include "framework/database/ZQKVDataBase.h"

// A store of the player's save, as the cloud save knows it. Every store is in `saveStores`, also one that stays on the
// device: a test finds those that aren't.
//
//     saveStores.Add("Leaderboards", SaveStore::Of<ZQLocRank>(ZQRemoteStorage::KEY_RankData));
struct SaveStore
{
    using Image = std::span<const std::uint8_t>;

    std::string slot; // empty: it stays on the device, and a restore empties it
    std::function<ZQKVDataBase&()> open;
    std::function<bool(Image)> replace;
    std::function<void(ZQKVDataBase& copy)> filter; // optional: changes the copy that is uploaded
    // Only for stores without which a save is none: whether a cloud image is one of this store.
    std::function<bool(Image)> recognises;

    template <class Store>
    static SaveStore Of(std::string slot = {})
    {
        return {.slot = std::move(slot),
                .open = []() -> ZQKVDataBase& { return Store::Instance().GetDataBase(); },
                .replace = [](Image image) { return Store::Instance().WriteFileFromMemory(image); }};
    }
};

inline PlugList<SaveStore> saveStores{"Player", "Upgrades",    "Statistics", "Lessons",
                                      "Map",    "Decorations", "Activities", "Leaderboards"};
