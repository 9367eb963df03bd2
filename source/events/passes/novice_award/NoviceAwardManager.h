#pragma once

#include "events/passes/novice_award/NoviceAwardConfig.h"
#include "framework/core/SingleTon.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>

// The milestones of a new player's first week. Each is claimed once; with the last one the event ends.
class NoviceAwardManager final : public SingleTon<NoviceAwardManager>
{
public:
    static constexpr const char* ResourceName = "NoviceAward";
    static constexpr const char *LastDisplayAwardKey = "LastDisplayAwardKey",
                                *KEY_NoviceAward_Displayed = "KEY_NoviceAward_Displayed";

    const std::vector<NoviceAwardConfig>& GetAwardDatas() const { return m_noviceAwardConfigs; } // by id
    int GetReachedAwardCount() const;
    int GetNotObtainedAwardCount() const; // reached, and not claimed
    bool ExsitNotObtainedAward() const { return GetNotObtainedAwardCount() > 0; }
    bool IsAllAwardObtained() const;
    // None when it isn't reached, or is claimed already.
    std::optional<RewardReceipt> Claim(const NoviceAwardConfig& row) const;

    // ---- what the popup remembers

    void UpdateLastDisplayAward() const;
    void SetNoviceAwardDisplayed(bool isDisplayed) const;
    float LastProgress() const; // percent, last drawn on its bar
    void SetLastProgress(float percent) const;

    // asleep
    bool IsNoviceAwardDisplayed() const;
    bool ExsitNotDisplayAward() const; // a milestone has been reached since it was last open

private:
    void Init() override;
    int LastReachedInARow() const; // its id; 0 when the first isn't reached

    std::vector<NoviceAwardConfig> m_noviceAwardConfigs;
};
