/*
 * Links a step to its product, if it has one, and adds the golden ticket score, which has its own
 * column, to the reward that the RewardTexts base delivers.
 */
#include "offers/endless_party/EndlessPartyRewardConfig.h"

#include "player/rewards/CommomRewardData.h"
#include "shop/products/ShopDataManager.h"

const ShopDataConfig* EndlessPartyRewardConfig::GetRefShopDataConfig() const
{
    return ShopDataManager::Instance().GetProductByProductID(ref_product_id);
}

bool EndlessPartyRewardConfig::IsUnlocked() const
{
    if (partyLevel() < index) return false;
    const ShopDataConfig* product = GetRefShopDataConfig();
    return !product || product->IsPurchased();
}

CommomRewardData EndlessPartyRewardConfig::GetRewardData() const
{
    return RewardTexts::GetRewardData() + CommomRewardData{.goldenTicketScore = goldenTicketScore};
}
