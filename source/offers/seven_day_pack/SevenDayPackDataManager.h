#pragma once

#include "engine/time/DateTime.h"
#include "framework/core/SingleTon.h"
#include "player/rewards/RewardReceipt.h"

#include <array>
#include <optional>
#include <vector>

struct ShopDataConfig;

// One day of the seven-day pack.
struct SevenDayPackRewardData
{
    int dayIndex = 0; // 1 to 7
    int diamond = 0;
    Props propsDictionary;

    // Followed by the day, the claimed flag in the player's main store.
    static constexpr const char* SevenDayPackRewardObtainPrefix = "SevenDayPackRewardObtainPrefix_";

    CommomRewardData Contents() const { return {.diamond = diamond, .PropsDictionary = propsDictionary}; }
    std::string Key() const { return SevenDayPackRewardObtainPrefix + std::to_string(dayIndex); }
    bool IsAwardObtained() const;
    void ResetAwardStatus() const;
};

// The seven-day pack: after its purchase there is something to claim each day. A missed day can be made up for by an ad,
// until the seventh day is over.
class SevenDayPackDataManager final : public SingleTon<SevenDayPackDataManager>
{
public:
    using Row = SevenDayPackRewardData;
    static constexpr int Days = 7;
    static constexpr const char* Product = "com.velkomarun.holidaydiamodpack.999";
    // In the player's main store, as "yyyyMMdd".
    static constexpr const char* KEY_PACK_PURCHASE_TIME = "KEY_PACK_PURCHASE_TIME";

    static std::string GetCurrentPackName() { return "SevenDayPack_SpringFestival"; } // names its templates
    static const ShopDataConfig* PackShopDataConfig();
    static const std::array<Row, Days>& GetRewardDatas();

    // ---- the purchase

    static bool IsPackPurchased();
    enum class Claimed { Keep, Forget };
    static void UpdatePackPurchaseTime(Claimed claimed); // it is bought now
    static void SettleOldPack();                         // pays what a pack of version 1.2 still holds after its days

    // ---- the days

    static std::optional<DateTime> GetPackPurchaseTime(); // writes: one by a wrong clock becomes today
    static int GetCurrentRewardDayIndex();                // 1 on the day of the purchase; 0 or less: nothing is due
    static bool IsLastDay() { return GetCurrentRewardDayIndex() == Days; }
    static DateTime GetRewardDeadline();                    // the midnight after the last day
    static const Row* TodaysReward();                       // null when there is none
    static std::vector<const Row*> GetOverdueRewardDatas(); // missed, earliest first
    static bool IsAllRewardObtained();

    // Today's reward, or a missed one. The last one ends the pack.
    static std::optional<RewardReceipt> Claim(const Row& day);

    // asleep
    static void ResetPackPurchaseStatus(); // it can be bought again at once
};
