#include "offers/endless_party/EndlessPartyRewardConfig.h"

#include "config/AddressableAssetManager.h"
#include "player/rewards/CommomRewardData.h"

#include <algorithm>

std::optional<ShopDataConfig> EndlessPartyRewardConfig::GetRefShopDataConfig() const
{
    const auto products = AddressableAssetManager::Instance().GetRows<ShopDataConfig>();
    const auto found = std::ranges::find(products, ref_product_id, &ShopDataConfig::product_id_internal);
    return ref_product_id.empty() || found == products.end() ? std::nullopt : std::optional(*found);
}

bool EndlessPartyRewardConfig::IsUnlocked() const
{
    if (partyLevel() < index) return false;
    const std::optional<ShopDataConfig> product = GetRefShopDataConfig();
    return !product || isPurchased(*product);
}

CommomRewardData EndlessPartyRewardConfig::GetRewardData() const
{
    return RewardTexts::GetRewardData() + CommomRewardData{.goldenTicketScore = goldenTicketScore};
}
