#pragma once

#include "engine/time/DateTime.h"
#include "events/collection/album/tables/AlbumGiftBagConfig.h"
#include "framework/core/SingleTon.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>
#include <vector>

struct PayOrigin;
struct ShopDataConfig;

// The bag that is sold beside the album, in three sizes. Its buyer also collects extra rewards from it, one by one; what he leaves
// is paid out when the bag is replaced, or the album ends.
class AlbumGiftBag final : public SingleTon<AlbumGiftBag>
{
public:
    const ShopDataConfig* GetCurrentPackConfig() const;      // the bought one, or else the one on offer
    bool IsOnOffer(const ShopDataConfig& product) const;     // or bought, while the album runs
    static int GiftBagTierOf(const ShopDataConfig& product); // 1 to 3, by its price
    bool IsGiftBagPurchased() const { return !GetPurchasedGiftPackId().empty(); }
    std::string GetPurchasedGiftPackId() const;
    void UpdatePurchasedGiftPackId(const std::string& giftPackId) const;
    void UpdatePurchaseDate() const;
    DateTime GetUpdatePurchaseDate() const;
    bool PurchaseActionCrossesCycles() const; // a Wednesday or Saturday has come since the purchase
    using GiftBagRows = std::vector<const AlbumGiftBagConfig*>;
    GiftBagRows GetGiftBagExtraRewardConfigs(std::string_view refPackId) const;
    GiftBagRows GetNotObtainedGiftBagReward() const;
    bool ExsitNotObtainedGiftBagReward() const { return !GetNotObtainedGiftBagReward().empty(); }
    bool NeedHideGiftBag() const { return IsGiftBagPurchased() && !ExsitNotObtainedGiftBagReward(); }
    bool ExtraRewardUnlocked() const; // the popup has shown that the rows are open
    void SetExtraRewardUnlocked(bool unlocked) const;
    std::optional<RewardReceipt> ClaimExtraReward(const AlbumGiftBagConfig& row) const;
    // Pays out what is left of the bought bag, and forgets the purchase. None: nothing was left.
    std::optional<RewardReceipt> SettleGiftBag() const;
    void SettleUnseen() const; // the same where no screen can show it: the next map does
    void OnPayResult(const ShopDataConfig& product, const PayOrigin& origin) const; // it has been granted
    CommomRewardData GetAllExtraReward(std::string_view productIdInternal) const;
    void ResetPurchaseData() const;
};

inline AlbumGiftBag& TheGiftBag() { return AlbumGiftBag::Instance(); }
