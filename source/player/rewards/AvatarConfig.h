#pragma once

#include "config/Rules.h"
#include "engine/time/DateTime.h"
#include "framework/assets/JsonLoader.h"

NAMED_ENUM(Enum_AvatarConfig_Type, Avatar = 1001, AvatarFrame = 1002)
NAMED_ENUM(Enum_AvatarConfig_UnlockType, DiamondUnlock = 20001, CoinUnlock = 20002, LevelUnlock = 20003,
           PackUnlock = 20004, EventUnlock = 20005)
NAMED_ENUM(Enum_AvatarConfig_PurchaseResetType, MonthlyReset = 3001)

// An avatar or an avatar frame, and how it is unlocked.
struct AvatarConfig
{
    int id = 0;
    Enum_AvatarConfig_Type Type{};
    int diamon = 0, coin = 0;
    std::string level;                         // "12-3": global level 12 with three stars
    Enum_AvatarConfig_UnlockType UnlockType{}; // 0: owned from the start
    int descrption1 = 0, descrption2 = 0;
    Enum_AvatarConfig_PurchaseResetType PurchaseResetType{};
    std::string availableDate, expireDate;

    using Helper = JsonLoader<AvatarConfig>;
    static const AvatarConfig* Find(int id); // null when the table has no such row

    // The player store's keys: a prefix and the id.
    static constexpr const char* AvatarUnlockedPrefix = "AvatarUnlockedPrefix";
    static constexpr const char* AvatarViewedPrefix = "AvatarViewedPrefix";
    static constexpr const char* AvatarUnlockedTimestampKey = "AvatarUnlockedTimestampKey";

    // Writes: unlocks a level avatar whose level is reached, and locks a monthly one that has lapsed.
    bool IsUnlocked() const;
    void Unlock() const;
    void UpdateAvatarUnlockedDateTime() const; // to now
    void ForgetWrongClock() const;             // once the server's time is known
    DateTime GetAvatarUnlockedDateTime() const;
    bool IsInAvailableLevel() const;
    bool IsInAvailableDate() const; // it is offered today, or owned
    bool isCurrencyLock() const;    // it can be bought with coins or diamonds
    bool IsViewed() const;
    void SetViewed() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("Type", Type);
        has.Column("diamon", diamon);
        has.Column("coin", coin);
        has.Optional("level", level, Like("12-3"));
        has.Optional("UnlockType", UnlockType);
        has.Optional("descrption1", descrption1, TextId);
        has.Optional("descrption2", descrption2, TextId);
        has.Optional("PurchaseResetType", PurchaseResetType);
        has.Optional("availableDate", availableDate, DateText);
        has.Optional("expireDate", expireDate, DateText);
    }
};
