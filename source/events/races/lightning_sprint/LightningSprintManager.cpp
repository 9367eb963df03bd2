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

void LightningSprintManager::SetRankCompleted() { ZQLocRank::Instance().SetRankCompleted(LightningSprintRankId); }

std::int64_t LightningSprintManager::GetActLeftCountDownSeconds() const
{
    return Row() && Row()->IsAvailable() ? Row()->GetLeftCountDownTime() : 0;
}

int LightningSprintManager::GetCurrentLevelLightningCount() const
{
    constexpr int Flawless = 10, AfterALoss = 5;
    return GetUserFailedCount() < 1 ? Flawless : AfterALoss;
}

void LightningSprintManager::IncreaseUserLightning(int lightning)
{
    if (AddScore(lightning)) Store().Delete(Key("FAILED_COUNT"));
}

void LightningSprintManager::ResetData()
{
    RaceManager::ResetData();
    Store().Delete(Key("FAILED_COUNT"));
}

void LightningSprintManager::CloseRow(PopupDataConfig& row) const { row.SetActivityFinished(); }
