/*
 * Adds the milestones' table to the catalogue and registers a popup policy under
 * NoviceAwardManager::ResourceName, the same name by which Claim finds the schedule's entry. The
 * policy opens NoviceAwardPopup from the path it is given.
 */
#include "config/AddressableAssetManager.h"
#include "events/passes/novice_award/NoviceAwardManager.h"
#include "events/passes/novice_award/NoviceAwardPopup.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

namespace
{
class ZQNoviceAwardPopupPolicy final : public ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        registry.Register(NoviceAwardManager::ResourceName, this);
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<NoviceAwardPopup>(std::move(resourcePath));
    }
};
} // namespace

PLUG_IN(NoviceAward)
{
    AddToCatalogue<NoviceAwardConfig>();
    AddPopupPolicy<ZQNoviceAwardPopupPolicy>();
}
