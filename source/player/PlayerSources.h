#pragma once

#include "config/tables/DailyTaskConfig.h"
#include "config/tables/ShopDataConfig.h"
#include "framework/Singletons.h"
#include "player/LevelPlace.h"

#include <functional>

class ZQKVDataBase;

// What the player's things ask of the map, the shop and the live events, which lie above them, and what they tell these.
// Each of them says so once, when the game starts. Until then this holds: a new player, and no event runs.
struct PlayerSources
{
    static PlayerSources& Instance() { return Singletons::The<PlayerSources>(); }

    // ---- the map

    std::function<LevelPlace()> latestLevel = [] { return LevelPlace(); }; // the furthest one that is open
    std::function<GlobalLevel()> latestGlobalLevel = [] { return GlobalLevel(); };
    std::function<int(int world, int kitchen, int level)> levelStars = [](int, int, int) { return 0; };
    std::function<void()> updateExitTime = [] {}; // the player leaves now

    // ---- passes and events

    std::function<bool()> isPassBought = [] { return false; };
    std::function<bool()> isPassRunning = [] { return false; };
    std::function<void(int score)> addPassScore = [](int) {};
    std::function<bool()> isTreasureHuntRunning = [] { return false; };
    std::function<bool()> isAlbumRunning = [] { return false; };
    std::function<bool()> isSeasonRunning = [] { return false; }; // and its wheel still has something to give
    std::function<void(int score)> addSeasonScore = [](int) {};

    std::function<void(Enum_DailyTaskConfig_TaskType task, int count)> countForTask = [](auto, int) {};
    std::function<int()> dailyTaskScore = [] { return 0; }; // of this week
    std::function<ZQKVDataBase*()> dailyTaskStore = [] { return nullptr; };

    // ---- the shop

    std::function<bool(const ShopDataConfig& product)> isPurchased = [](const ShopDataConfig&) { return false; };
    std::function<int()> endlessPartyLevel = [] { return 0; };
    std::function<void()> skipChancesChanged = [] {};
    std::function<void(int item, int before, int after)> itemUsed = [](int, int, int) {};
    std::function<void(int before, int after)> diamondsSpent = [](int, int) {};

    // ---- the cloud and the makers of the game

    std::function<void()> saveForCloud = [] {};
    std::function<void(const std::string& what)> reportEnergy = [](const std::string&) {};
};
