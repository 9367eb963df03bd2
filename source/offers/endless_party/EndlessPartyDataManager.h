#pragma once

#include "engine/tables/Table.h"
#include "framework/core/SingleTon.h"
#include "offers/endless_party/EndlessPartyRewardConfig.h"
#include "player/rewards/RewardReceipt.h"
#include "popups/schedule/PopupDataConfig.h"

#include <optional>
#include <span>

// The endless party: a ladder of steps, each free or for sale, that are taken one after another. What the player has paid
// lately chooses one of three ladders, once for each party.
class EndlessPartyDataManager final : public SingleTon<EndlessPartyDataManager>
{
public:
    using Step = EndlessPartyRewardConfig;
    static constexpr const char* FamilyId = "com.velkomarun.endlessparty";
    static constexpr int CURRENT_CONFIG_VERSION = 2;

    static PopupDataConfig* Row(); // null when the schedule has none

    // ---- the ladder

    std::vector<const Step*> GetRewardCfgs() const;   // the player's, from the first step
    const Step* GetRewardCfgByLevel(int level) const; // null when the player's ladder has no such step
    const Step* NextStep() const { return GetRewardCfgByLevel(GetCurrentUserLevel() + 1); }

    int GetCurrentUserLevel() const; // the last step taken; 0: none
    int GetPayLevelPhase() const;
    int GetLockedPhase() const; // chosen at the first question

    // ---- taking steps. The last one finishes the party

    // A free step. None when it isn't the next one.
    std::optional<RewardReceipt> Claim(const Step& step) const;
    // A product was granted: bought, restored or redeemed. Only that of the next step moves the player on; any other may be
    // bought again.
    void ProcessRestore(const ShopDataConfig& product) const;

    void ResetData() const; // a new party

    // asleep
    const Step* GetRewardCfgByProductId(const std::string& productId) const;
    bool IsActAvailable() const;

private:
    void Init() override;
    void CheckConfigVersion() const;
    void UpdateCurrentUserLevel(int level) const;
    void Finish(const Step& step) const;
    static void SendActivityResourceGetEvent(const Step& step);

    std::shared_ptr<TableAsset<Step>> m_table;
    std::span<const Step> m_EndlessPartyRewardConfigs; // of all ladders
};
