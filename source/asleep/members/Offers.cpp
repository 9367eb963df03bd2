/*
 * Finds the offer that belongs to a product id and opens the dialogs of offers. A lookup without a
 * match gives null, so callers have to test the result.
 */
#include "offers/endless_party/EndlessPartyDataManager.h"
#include "offers/no_ads/NoAdsPackPopup.h"
#include "offers/permanent_packs/PermanentPackDataManager.h"
#include "offers/piggy_bank/PiggyBankDialog.h"
#include "popups/schedule/PopupConstructor.h"
#include "popups/schedule/PopupDataConfig.h"

#include <algorithm>

const EndlessPartyRewardConfig* EndlessPartyDataManager::GetRewardCfgByProductId(const std::string& productId) const
{
    const auto found = std::ranges::find(m_EndlessPartyRewardConfigs, productId, &Step::ref_product_id);
    // An empty id gives null even if a step matches, so a step without a product id is never
    // returned.
    return found == m_EndlessPartyRewardConfigs.end() || productId.empty() ? nullptr : &*found;
}

const PermanentPackConfig* PermanentPackDataManager::GetPermanentPackConfig(const std::string& productID) const
{
    const auto found = std::ranges::find(m_permanentPackConfigs, productID, &PermanentPackConfig::ref_product_id);
    // This list holds pointers, so the element itself is returned and not its address.
    return found == m_permanentPackConfigs.end() ? nullptr : *found;
}

void NoAdsPackPopup::ShowPopup()
{
    // Without a sample row there is nothing to show, and the call does nothing.
    if (PopupDataConfig* row = SampleRow()) PopupConstructor::ShowPackPopup(*row, /*isAutoPopupAction=*/false);
}

Task<> PiggyBankDialog::ShowView(Action<> dismissCallback)
{
    co_await Open<PiggyBankDialog>("PiggyBank", std::move(dismissCallback));
}

bool EndlessPartyDataManager::IsActAvailable() const { return Row() && Row()->IsAvailable(); }
