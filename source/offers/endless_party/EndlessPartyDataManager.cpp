/*
 * Keeps the player's place on a ladder of steps in the user store and moves it forward. The locked
 * phase selects the table rows that form the ladder, and the stored level tells which of them is
 * next. Free steps and granted products take separate ways in, but both write the new level before
 * Finish reports the step and looks for a following one.
 */
#include "offers/endless_party/EndlessPartyDataManager.h"

#include "config/AddressableAssetManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/PopupManager.h"
#include "shop/products/ShopDataManager.h"
#include "shop/strategy/OfferStrategy.h"

namespace
{
constexpr const char *LevelKey = "KEY_ENDLESS_PARTY_CURRENT_USER_REWARD_LEVEL",
                     *VersionKey = "KEY_ENDLESS_PARTY_CONFIG_VERSION", *PhaseKey = "KEY_ENDLESS_PARTY_LOCKED_PHASE";
constexpr const char* KeysOfVersion1[] = {"KEY_ENDLESS_PARTY_USER_PAID_FLAG", "KEY_ENDLESS_PARTY_CURRENT_USER_PHASE"};

ZQKVDataBase& Store() { return UserStore(); }

void ReleaseProducts()
{
    for (const ShopDataConfig* product :
         ShopDataManager::Instance().GetProductByProductIDSubstring(EndlessPartyDataManager::FamilyId))
        product->UnPurchase();
}
} // namespace

void EndlessPartyDataManager::Init()
{
    // The span and the step pointers that are handed out refer to rows inside this table, so the
    // member has to keep it alive.
    m_table = AddressableAssetManager::Instance().GetAssets<Step>();
    if (m_table) m_EndlessPartyRewardConfigs = m_table->data;
    CheckConfigVersion();
}

void EndlessPartyDataManager::CheckConfigVersion() const
{
    // Any version but the current one costs the player the level and the products of the family.
    // The new version is written last, after the clean-up it stands for.
    if (Store().ReadInt(VersionKey) == CURRENT_CONFIG_VERSION) return;
    Store().Delete(LevelKey);
    for (const char* key : KeysOfVersion1) Store().Delete(key);
    ReleaseProducts();
    Store().WriteInt(VersionKey, CURRENT_CONFIG_VERSION);
}

PopupDataConfig* EndlessPartyDataManager::Row()
{
    return PopupManager::Instance().GetPopupDataConfigByResourceName("EndlessParty");
}

// ---- the ladder

std::vector<const EndlessPartyRewardConfig*> EndlessPartyDataManager::GetRewardCfgs() const
{
    std::vector<const Step*> steps;
    const int phase = GetLockedPhase();
    for (const Step& step : m_EndlessPartyRewardConfigs)
        if (step.phase == phase) steps.push_back(&step);
    return steps;
}

const EndlessPartyRewardConfig* EndlessPartyDataManager::GetRewardCfgByLevel(int level) const
{
    const std::vector<const Step*> steps = GetRewardCfgs();
    // Searches by the index column, so the order of the rows doesn't matter here. The pointer
    // found stays valid after the local vector is gone, because it refers to the table.
    const auto found = std::ranges::find(steps, level, &Step::index);
    return found == steps.end() ? nullptr : *found;
}

int EndlessPartyDataManager::GetCurrentUserLevel() const { return Store().ReadInt(LevelKey); }
// With the version, which an erased save has lost: without it the next launch would start the ladder over.
void EndlessPartyDataManager::UpdateCurrentUserLevel(int level) const
{
    Store().WriteInt(VersionKey, CURRENT_CONFIG_VERSION);
    Store().WriteInt(LevelKey, level);
}
int EndlessPartyDataManager::GetPayLevelPhase() const { return static_cast<int>(OfferStrategy::CurrentPayTier()); }

int EndlessPartyDataManager::GetLockedPhase() const
{
    // A getter that writes: the first call stores the phase, and later calls return it even if the
    // pay tier has changed, so the ladder isn't swapped halfway. Only a stored value above 0
    // counts as locked.
    if (const int phase = Store().ReadInt(PhaseKey); phase > 0) return phase;
    const int phase = GetPayLevelPhase();
    Store().WriteInt(PhaseKey, phase);
    return phase;
}

// ---- taking steps

std::optional<RewardReceipt> EndlessPartyDataManager::Claim(const Step& step) const
{
    const auto take = [&] {
        // Compares addresses, so the step must come from this manager's table. At level 3 only the
        // step with index 4 passes; it makes the level 4, and a second claim of the same step then
        // fails.
        if (&step != NextStep() || !step.ref_product_id.empty()) return false;
        UpdateCurrentUserLevel(step.index);
        return true;
    };
    std::optional<RewardReceipt> receipt = RewardClaim::Claim(step.GetRewardData(), take);
    if (!receipt) return receipt;
    Finish(step);
    QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::ChainPack, receipt->Reward());
    return receipt;
}

void EndlessPartyDataManager::ProcessRestore(const ShopDataConfig& product) const
{
    const Step* step = NextStep();
    if (!step || step->ref_product_id != product.product_id_internal) return product.UnPurchase();
    UpdateCurrentUserLevel(step->index);
    Finish(*step);
}

void EndlessPartyDataManager::Finish(const Step& step) const
{
    SendActivityResourceGetEvent(step);
    // Relies on the level being written already: NextStep is null only once the last step counts
    // as taken.
    if (!NextStep() && Row()) Row()->SetActivityFinished();
}

void EndlessPartyDataManager::SendActivityResourceGetEvent(const Step& step)
{
    QTRPro_SGameEvent::SendEvent_Activity("consecutive_gift_pack", "get_resource", step.index);
}

void EndlessPartyDataManager::ResetData() const
{
    // Dropping the phase along with the level lets the next GetLockedPhase choose a ladder by the
    // pay tier of that time.
    Store().Delete(LevelKey);
    Store().Delete(PhaseKey);
    ReleaseProducts();
}
