#pragma once

#include "events/races/ranking/RaceManager.h"
#include "framework/core/SingleTon.h"

// The half-hour race for lightnings. Each blue level that is won brings ten, or five after a level that was lost.
class LightningSprintManager final : public RaceManager, public SingleTon<LightningSprintManager>
{
public:
    static constexpr int LightningSprintRankId = 4001;
    static constexpr const char* RowName = "LightningSprint";
    static constexpr std::int64_t SprintSeconds = 30 * 60;
    static constexpr int LightningsAfterALoss = 5;

    LightningSprintManager();

    bool LightningSprintOpened() const { return IsOpened(); }
    void SetLightningSprintOpened(bool isOpened) { SetOpened(isOpened); }
    void SetRankCompleted();                         // by the server's time only
    std::int64_t GetActLeftCountDownSeconds() const; // 0 while its row isn't available
    std::int64_t SecondsLeft() const;                // of the half hour; 0 before it begins

    int GetCurrentLevelLightningCount() const; // for a win now
    int GetUserFailedCount() const { return ReadInt("FAILED_COUNT"); }
    void IncreaseUserFailedCount() { Store().WriteInt(Key("FAILED_COUNT"), GetUserFailedCount() + 1); }
    void IncreaseUserLightning(int lightning); // also forgives the lost levels, while the race runs

    void ResetData() override;

    // asleep
    int GetUserLightnings() const { return GetUserScore(); }

private:
    void CloseRow(PopupDataConfig& row) const override;
};

inline LightningSprintManager& TheSprint() { return LightningSprintManager::Instance(); }
