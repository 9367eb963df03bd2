#pragma once

#include "framework/core/SingleTon.h"

#include <cstdint>
#include <string>
#include <string_view>

struct PopupDataConfig;
struct ShopDataConfig;

// The piggy bank: each won level adds diamonds, which the player gets by buying the bank once it holds its target. Its size
// and price follow the player's payments of the last week, and stay as they are for four days from the first look at it. A
// bank that isn't bought empties four days after its first deposit.
class PiggyBankManager final : public SingleTon<PiggyBankManager>
{
public:
    struct ZQPiggyBankTierConfig
    {
        std::string_view ProductId;
        int DiamondBeforeTarget = 0, DiamondAfterTarget = 0; // for a won level
        int PurchaseTarget = 0, MaxCapacity = 0;
    };
    static constexpr int CYCLE_DAYS = 4;

    // ---- the tier, 1 to 3

    static int CalcPayLevelPhase();       // by the payments as they are now
    static int GetUnexpiredLockedPhase(); // 0: none
    static int GetLockedPayPhase();       // the locked one, or else the present one
    static void CacheTierConfig();        // locks the present one, unless one is locked
    static const ZQPiggyBankTierConfig& GetCurrentTierConfig();
    static ZQPiggyBankTierConfig GetTierConfigByProductID(std::string_view productId); // empty for an unknown one
    static int GetDiamondPurchaseTarget() { return GetCurrentTierConfig().PurchaseTarget; }
    static int GetMaxDiamondCount() { return GetCurrentTierConfig().MaxCapacity; }

    // ---- the diamonds

    static int GetCurrentStorageDiamond();
    static void EmptyExpired();        // with all that belongs to it
    static std::int64_t SecondsLeft(); // until it empties; 0: it is empty, or nobody knows
    static bool IsPiggyBankFull() { return GetCurrentStorageDiamond() >= GetMaxDiamondCount(); }
    static int GetDiamondPerLevel(int currentDiamond);
    static void IncreaseDiamond(int count);
    static bool ConllectDiamondAvailable(); // once the player has been told what it is for

    // ---- its purchase

    static const ShopDataConfig* GetCurrentAvailableShopData();
    static std::string GetCurrentPriceString();
    // A bank that runs out while the player pays still pays what it held at the tap, also if the next one is tapped before the store
    // has answered.
    static void KeepForPurchase();
    static int DiamondsToPay(const ShopDataConfig& product);
    void EndPurchase();
    void SetPiggyBankFinished(); // it was bought, or its time is up

    // ---- what the player has seen of this bank

    static bool IsPurchaseableDisplayed();
    static void SetPurchaseableDisplayed(bool displayed);
    static bool IsMaxCapacityDisplayed();
    static void SetMaxCapacityDisplayed(bool displayed);
    static float GetLastProgress(); // percent
    static void SetLastProgress(float percent);

private:
    void Init() override;

    PopupDataConfig* m_popupDataConfig = nullptr;
};
