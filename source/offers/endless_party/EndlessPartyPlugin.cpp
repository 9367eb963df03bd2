/*
 * Ties the endless party to the popup schedule, the config catalogue and the shop. The policy
 * opens the popup and wipes the progress when its row is refreshed, while the product family turns
 * each granted product into a step of the ladder.
 */
#include "config/AddressableAssetManager.h"
#include "offers/endless_party/EndlessPartyDataManager.h"
#include "offers/endless_party/EndlessPartyPopup.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "shop/purchases/ProductFamily.h"

// A new run of the row is a new party.
class ZQEndlessPartyPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register("EndlessParty", this); }
    bool HasSomethingToLose(Row&) const override
    {
        return EndlessPartyDataManager::Instance().GetCurrentUserLevel() > 0;
    }
    void OnRefresh(Row&) const override { EndlessPartyDataManager::Instance().ResetData(); }
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<EndlessPartyPopup>(std::move(resourcePath));
    }
};

namespace
{
void TakeStep(const ShopDataConfig& product) { EndlessPartyDataManager::Instance().ProcessRestore(product); }
} // namespace

PLUG_IN(EndlessParty)
{
    AddToCatalogue<EndlessPartyRewardConfig>();
    AddPopupPolicy<ZQEndlessPartyPopupPolicy>();
    // Through this hook a config row can compare itself with the player's level without knowing
    // the data manager.
    EndlessPartyRewardConfig::partyLevel.Add("EndlessParty",
                                             [] { return EndlessPartyDataManager::Instance().GetCurrentUserLevel(); });
    // The step has to be taken before the popup is refreshed, since RefreshOpen asks for the next
    // step. A purchase spreads the two over separate callbacks; a redeemed code does both in one.
    ProductFamilies::all.Add(
        "EndlessParty",
        {.idText = EndlessPartyDataManager::FamilyId,
         .afterMark = [](const ShopDataConfig& product, const PayOrigin&) { TakeStep(product); },
         .afterListeners = [](const ShopDataConfig&, const PayOrigin&) { EndlessPartyPopup::RefreshOpen(); },
         .afterRedeemed =
             [](const ShopDataConfig& product) {
                 TakeStep(product);
                 EndlessPartyPopup::RefreshOpen();
             }});
}
