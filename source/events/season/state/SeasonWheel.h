#pragma once

#include "config/AddressableAssetManager.h"
#include "events/season/state/SeasonHarvest.h"
#include "events/season/wheel/SeasonWheelConfig.h"
#include "player/rewards/RewardReceipt.h"

#include <array>
#include <optional>
#include <span>

// The season's wheel of fortune, which is turned for placement score. It has three levels, each with up to three phases. A slot is
// won once.
class SeasonWheel final : public SingleTon<SeasonWheel>
{
public:
    static constexpr int LastWheelLevel = 3, LastWheelPhase = 3;
    static constexpr std::array<int, LastWheelLevel + 1> SpinCostByLevel{0, 100, 220, 330};
    using WheelSlots = std::vector<const SeasonWheelConfig*>;

    std::span<const SeasonWheelConfig> GetWheelConfigs() const;
    WheelSlots GetWheelConfigsByLevel(int level) const;
    WheelSlots GetWheelConfigsByPhase(int level, int phase) const;        // those that aren't won yet
    const SeasonWheelConfig* DrawWheelReward(int level, int phase) const; // null when there is nothing to draw
    // For the spin's cost. None: too little score, or won. With the last prize of all, the score that is left comes as diamonds.
    std::optional<RewardReceipt> ClaimWheel(const SeasonWheelConfig& slot);
    void AdvanceWheel(); // to the next phase or level, when all is won

    int GetWheelLevel() const;
    int GetWheelPhase() const;
    void SetWheelLevel(int level);
    void SetWheelPhase(int phase);
    static int GetSpinCost(int level);
    bool CanSpin() const
    {
        return !IsWheelCompleted() && TheHarvest().GetCurrentPlacementScore() >= GetSpinCost(GetWheelLevel());
    }
    // Of the current level, as they lie on the wheel. The order is drawn once a level, with the ball first.
    WheelSlots WheelSlotsInOrder();
    std::vector<int> GetWheelSlotOrder() const; // ids
    void SetWheelSlotOrder(const std::vector<int>& ids);
    void ClearWheelSlotOrder();
    bool IsWheelPhaseCompleted(int level, int phase) const;
    bool IsWheelLevelCompleted(int level) const;
    bool IsWheelCompleted() const { return IsWheelLevelCompleted(LastWheelLevel); }
    // The warning before the season's last day ends; once in each run of the game.
    bool IsWheelExpireDialogShownThisSession() const { return m_isWheelWarningShown; }
    void MarkWheelExpireDialogShownThisSession() { m_isWheelWarningShown = true; }
    void ResetWheelData();

private:
    void BeginWheelLevel(int level);
    bool IsLastPrize(const SeasonWheelConfig& slot) const; // the wheel is complete with it

    bool m_isWheelWarningShown = false;
    // Read on first use, because rewards may ask before the table is there.
    mutable std::shared_ptr<TableAsset<SeasonWheelConfig>> m_slots;
};

inline SeasonWheel& TheSeasonWheel() { return SeasonWheel::Instance(); }
