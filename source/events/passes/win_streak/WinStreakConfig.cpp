#include "events/passes/win_streak/WinStreakConfig.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "events/passes/win_streak/WinStreakDataManager.h"
#include "player/rewards/CommomRewardData.h"
#include "player/stores/UserStore.h"

static ZQKVDataBase& Marks() { return UserStore(); }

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
    return isPhaseOver || streaks.WinCount(ActivityType) >= level || Marks().ReadBool(ReachedKey());
}

bool WinStreakConfig::IsAwardObtained() const { return Marks().ReadBool(ObtainedKey()); }
void WinStreakConfig::SetAwardObtained() const { Marks().WriteBool(ObtainedKey(), true); }
void WinStreakConfig::KeepAvailable() const { Marks().WriteBool(ReachedKey(), true); }
void WinStreakConfig::ResetAwardStatus() const
{
    Marks().WriteBool(ObtainedKey(), false);
    Marks().Delete(ReachedKey());
}
