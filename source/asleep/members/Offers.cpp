#include "offers/endless_party/EndlessPartyDataManager.h"
#include "offers/permanent_packs/PermanentPackDataManager.h"

#include <algorithm>

const EndlessPartyRewardConfig* EndlessPartyDataManager::GetRewardCfgByProductId(const std::string& productId) const
{
    const auto found = std::ranges::find(m_EndlessPartyRewardConfigs, productId, &Step::ref_product_id);
    return found == m_EndlessPartyRewardConfigs.end() || productId.empty() ? nullptr : &*found;
}

const PermanentPackConfig* PermanentPackDataManager::GetPermanentPackConfig(const std::string& productID) const
{
    const auto found = std::ranges::find(m_permanentPackConfigs, productID, &PermanentPackConfig::ref_product_id);
    return found == m_permanentPackConfigs.end() ? nullptr : *found;
}
