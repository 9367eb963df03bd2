/*
 * Keeps the sprint's clock and decides how many lightnings a win brings. A lost level raises a
 * stored count that lowers the reward, and a win that is credited in time deletes it.
 */
#include "events/races/lightning_sprint/LightningSprintManager.h"

#include "framework/time/ZQTimeSystem.h"
#include "popups/schedule/PopupDataConfig.h"

LightningSprintManager::LightningSprintManager()
    : RaceManager({.board = LightningSprintRankId,
                   .row = RowName,
                   .keys = "KEY_LIGHTNING_SPRINT_",
                   .begins = ZQLocRank::Begins::Now})
{
}

void LightningSprintManager::SetRankCompleted()
{
    if (ZQTimeSystem::IsNetworkTimeValid()) ZQLocRank::Instance().SetRankCompleted(LightningSprintRankId);
}

std::int64_t LightningSprintManager::GetActLeftCountDownSeconds() const
{
    return Row() && Row()->IsAvailable() ? Row()->GetLeftCountDownTime() : 0;
}

std::int64_t LightningSprintManager::SecondsLeft() const
{
    // A sprint opened 600 seconds ago has 1800 - 600 = 1200 left. Without an open time the whole
    // half hour counts as passed, which gives 0.
    const std::int64_t passed = OpenTime() ? (RaceTime() - *OpenTime()) / std::chrono::seconds(1) : SprintSeconds;
    return std::max<std::int64_t>(0, SprintSeconds - passed);
}

int LightningSprintManager::GetCurrentLevelLightningCount() const
{
    constexpr int Flawless = 10;
    return GetUserFailedCount() < 1 ? Flawless : LightningsAfterALoss;
}

void LightningSprintManager::IncreaseUserLightning(int lightning)
{
    // Without the server's time the board rests, but the half hour doesn't.
    if (SecondsLeft() > 0 && AddScore(lightning)) Store().Delete(Key("FAILED_COUNT"));
}

void LightningSprintManager::ResetData()
{
    RaceManager::ResetData();
    // Otherwise a loss in the old sprint would cut the first win of the next one from 10 to 5.
    Store().Delete(Key("FAILED_COUNT"));
}

void LightningSprintManager::CloseRow(PopupDataConfig& row) const { row.SetActivityFinished(); }
