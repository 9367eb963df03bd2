#include "events/passes/win_streak/WinStreakConfig.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "events/passes/win_streak/WinStreakDataManager.h"
#include "player/rewards/CommomRewardData.h"
#include "player/stores/UserStore.h"

CommomRewardData WinStreakConfig::GetRewardData() const
{
    CommomRewardData reward = RewardTexts::GetRewardData();
    reward.goldenTicketScore = goldenTicketScore;
    return CommomRewardData::BuildRewardData(reward);
}

std::string WinStreakConfig::GetDescription() const
{
    const CommomRewardData reward = GetRewardData();
    std::string text;
    const auto add = [&](const std::string& part) { text += (text.empty() ? "" : "_") + part; };
    if (reward.diamond > 0) add(Format("{0}钻石", reward.diamond));
    if (reward.coin > 0) add(Format("{0}金币", reward.coin));
    for (const auto& [item, count] : reward.PropsDictionary) add(Format("{0}{1}", count, NameOf(item)));
    return text;
}

bool WinStreakConfig::isAwardAvailable() const
{
    const WinStreakDataManager& streaks = WinStreakDataManager::Instance();
    const bool isPhaseOver = phase < streaks.GetCurrentActivityPhase(ActivityType);
    return isPhaseOver || streaks.WinCount(ActivityType) >= level || UserStore().ReadBool(ReachedKey());
}

bool WinStreakConfig::IsAwardObtained() const { return UserStore().ReadBool(ObtainedKey()); }
void WinStreakConfig::SetAwardObtained() const { UserStore().WriteBool(ObtainedKey(), true); }
void WinStreakConfig::KeepAvailable() const { UserStore().WriteBool(ReachedKey(), true); }
void WinStreakConfig::ResetAwardStatus() const
{
    UserStore().WriteBool(ObtainedKey(), false);
    UserStore().Delete(ReachedKey());
}
