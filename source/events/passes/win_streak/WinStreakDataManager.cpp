#include "events/passes/win_streak/WinStreakDataManager.h"

#include "config/AddressableAssetManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/SGameLevelStats.h"
#include "player/stores/UserStore.h"
#include "popups/rewards/LateRewards.h"
#include "popups/schedule/PopupManager.h"

#include <ranges>

namespace
{
using Type = WinStreakDataManager::Type;
using Stat = SGameLevelStats::Stat;
using Rows = WinStreakDataManager::Rows;

struct Event
{
    const char* resourceName; // of its schedule row
    Stat phase, count, reports;
};
const Event& EventOf(Type type)
{
    static constexpr Event Cake{"WinStreakCake", Stat::CakeStreakStage, Stat::CakeStreakCount,
                                Stat::CakeStreakStageCount},
        IceCream{"WinStreakIceCream", Stat::IceCreamStreakStage, Stat::IceCreamStreakCount,
                 Stat::IceCreamStreakStageCount},
        Music{"WinStreakMusicFestival", Stat::MusicStreakStage, Stat::MusicStreakCount, Stat::MusicStreakStageCount};
    return type == WinStreakDataManager::Cake ? Cake : type == WinStreakDataManager::IceCream ? IceCream : Music;
}

constexpr const char *KEY_LAST_WINSTREAK_PROGRESS = "KEY_LAST_WINSTREAK_PROGRESS",
                     *KEY_SHOW_WINSTREAK_REFRESH_ANIMATION = "KEY_SHOW_WINSTREAK_REFRESH_ANIMATION",
                     *KEY_WINSTREAK_ACTIVITY_DISPLAYED = "KEY_WINSTREAK_ACTIVITY_DISPLAYED",
                     *KEY_LAST_MUSIC_MAIN_BAR_PROGRESS = "KEY_LAST_MUSIC_MAIN_BAR_PROGRESS";

ZQKVDataBase& Store() { return UserStore(); }
SGameLevelStats& Stats() { return SGameLevelStats::Instance(); }
int HighestLevel(const Rows& byLevel) { return byLevel.empty() ? 0 : byLevel.back()->level; }
bool IsUnclaimed(const WinStreakConfig* row) { return !row->IsAwardObtained(); }
} // namespace

void WinStreakDataManager::Init()
{
    m_table = AddressableAssetManager::Instance().GetAssets<WinStreakConfig>();
    if (!m_table) return;
    for (const WinStreakConfig& row : m_table->data) WinStreakConfigs[row.ActivityType].push_back(&row);
    for (auto& [type, rows] : WinStreakConfigs)
        std::ranges::stable_sort(rows, {}, [](const auto* row) { return std::pair(row->phase, row->level); });
}

// ---- rows

const Rows& WinStreakDataManager::GetActivityData(Type type) const
{
    static const Rows None;
    const auto found = WinStreakConfigs.find(type);
    return found == WinStreakConfigs.end() ? None : found->second;
}

Rows WinStreakDataManager::GetPhaseActivityData(Type type, int phase) const
{
    if (phase == CurrentPhase) phase = GetCurrentActivityPhase(type);
    Rows rows;
    std::ranges::copy_if(GetActivityData(type), std::back_inserter(rows),
                         [=](const WinStreakConfig* row) { return row->phase == phase; });
    return rows;
}

const WinStreakConfig* WinStreakDataManager::GetAvailableAward(Type type) const
{
    auto unclaimed = GetActivityData(type) | std::views::filter(IsUnclaimed);
    const auto lowest = std::ranges::min_element(unclaimed, {}, &WinStreakConfig::level);
    return lowest == unclaimed.end() ? nullptr : *lowest;
}

int WinStreakDataManager::GetRewardUnObtainedLowestPhase(Type type) const
{
    const Rows& rows = GetActivityData(type);
    const auto found = std::ranges::find_if(rows, IsUnclaimed);
    return found == rows.end() ? 1 : (*found)->phase;
}

bool WinStreakDataManager::IsAllAwardObtained(Type type) const
{
    return std::ranges::none_of(GetActivityData(type), IsUnclaimed);
}

bool WinStreakDataManager::ExsitNotObtainedAward(Type type) const
{
    const Rows& rows = GetActivityData(type);
    return rows.empty() || std::ranges::any_of(rows, &WinStreakConfig::IsClaimable);
}

// ---- the streak

int WinStreakDataManager::WinCount(Type type) const { return Stats().Get(EventOf(type).count); }

// Claimed gifts move to another phone, and the count doesn't. The player would go through phases again there that have nothing left to
// pay.
int WinStreakDataManager::GetCurrentActivityPhase(Type type) const
{
    return std::max(GetRewardUnObtainedLowestPhase(type), Stats().Get(EventOf(type).phase));
}

int WinStreakDataManager::GetTotalWinCountBeforePhase(Type type, int phase) const
{
    int total = 0;
    for (const WinStreakConfig* row : GetActivityData(type))
        if (row->phase < phase) total = type == Cake ? std::max(total, row->level) : total + row->level;
    return total;
}

int WinStreakDataManager::GetCurrentActivityLevelOfPhase(Type type, int phase) const
{
    const Rows rows = GetPhaseActivityData(type, phase);
    if (phase != CurrentPhase && phase < GetCurrentActivityPhase(type)) return std::ssize(rows); // it is complete
    const int wins = WinCount(type);
    return static_cast<int>(
        std::ranges::count_if(rows, [=](const WinStreakConfig* row) { return row->level <= wins; }));
}

int WinStreakDataManager::GetCurrentActivityLevel(Type type, int phase) const
{
    if (phase == CurrentPhase) phase = GetCurrentActivityPhase(type);
    const std::size_t before = phase > 1 ? GetPhaseActivityData(type, phase - 1).size() : 0;
    return GetCurrentActivityLevelOfPhase(type, phase) + static_cast<int>(before);
}

void WinStreakDataManager::CountWin(Type type)
{
    const int phase = GetCurrentActivityPhase(type), wins = WinCount(type) + 1,
              complete = HighestLevel(GetPhaseActivityData(type, phase));
    Stats().Set(EventOf(type).count, wins);
    const int shown = type == Music ? std::min(wins, complete) : wins; // its last phase is completed again and again
    m_results[type] = {phase, shown - 1, shown};
    if (type == IceCream)
        procressIceCreamRewards();
    else
        CheckWinPhase(type);
}

// Moves on from a phase that is complete. After the last one the cake counts on, and the music festival stands still.
void WinStreakDataManager::CheckWinPhase(Type type)
{
    const int phase = GetCurrentActivityPhase(type), complete = HighestLevel(GetPhaseActivityData(type, phase));
    if (complete == 0 || WinCount(type) < complete) return;
    if (!GetPhaseActivityData(type, phase + 1).empty())
    {
        Stats().Set(EventOf(type).phase, phase + 1);
        Stats().Set(EventOf(type).count, 0);
    }
    else if (type == Music)
        Stats().Set(EventOf(type).count, complete);
}

void WinStreakDataManager::ClearWinCount(Type type)
{
    if (type != IceCream) // which has paid each win
        for (const WinStreakConfig* row : GetActivityData(type))
            if (row->IsClaimable()) row->KeepAvailable();
    Stats().Delete(EventOf(type).count);
}

WinStreakDataManager::Result WinStreakDataManager::TakeLastResult(Type type)
{
    const Result result = m_results[type];
    m_results[type].before = result.after;
    return result;
}

void WinStreakDataManager::RememberLoss(Type type)
{
    m_results[type] = {GetCurrentActivityPhase(type), WinCount(type), 0};
}

void WinStreakDataManager::StartCycle(Type type)
{
    Stats().Set(EventOf(type).count, 0);
    Stats().Set(EventOf(type).phase, 1);
    ResetAwardStatus(type, true);
}

void WinStreakDataManager::ResetPhaseData(Type type)
{
    if (type != Music) return ClearWinCount(type);
    int wins = 0;
    for (const WinStreakConfig* row : GetPhaseActivityData(type, CurrentPhase))
    {
        row->ResetAwardStatus();
        if (row->level < WinCount(type)) wins = row->level;
    }
    Stats().Set(EventOf(type).count, wins);
}

// ---- rewards

std::optional<RewardReceipt> WinStreakDataManager::Pay(const WinStreakConfig& row)
{
    if (!row.isAwardAvailable()) return std::nullopt;
    const auto receipt = RewardClaim::Claim(row.GetRewardData(), RewardClaim::Once(row.ObtainedKey()));
    if (receipt)
        QTRPro_SGameEvent::SendEvent_ResourceGet(row.ActivityType == Music ? QTRParam::Get::WinStreakMusicFestival
                                                                           : QTRParam::Get::WinStreak,
                                                 receipt->Reward());
    return receipt;
}

void WinStreakDataManager::PayRemaining(Type type)
{
    for (const WinStreakConfig* row : GetActivityData(type))
        if (const auto paid = Pay(*row)) LateRewards::Add(*paid);
}

std::optional<RewardReceipt> WinStreakDataManager::Claim(const WinStreakConfig& row)
{
    const auto receipt = Pay(row);
    if (!receipt || !IsAllAwardObtained(row.ActivityType)) return receipt;
    if (PopupDataConfig* event = ScheduleRow(row.ActivityType)) event->SetActivityFinished();
    Stats().Set(EventOf(row.ActivityType).count, 0);
    Stats().Set(EventOf(row.ActivityType).phase, 1);
    return receipt;
}

const WinStreakConfig* WinStreakDataManager::GetCurrentIceCreamRewards() const
{
    const Rows rows = GetPhaseActivityData(IceCream, CurrentPhase);
    const int reached = GetCurrentActivityLevelOfPhase(IceCream, CurrentPhase);
    return reached < 1 ? nullptr : rows[reached - 1];
}

// The row isn't marked: each further win pays the highest one again.
void WinStreakDataManager::procressIceCreamRewards()
{
    if (const WinStreakConfig* row = GetCurrentIceCreamRewards()) processReward(*row);
}

void WinStreakDataManager::processReward(const WinStreakConfig& row)
{
    CommomRewardData reward = row.GetRewardData();
    reward.goldenTicketScore = 0;
    ZQRewardHelper::GrantRewards(reward);
}

void WinStreakDataManager::ResetAwardStatus(Type type, bool includeDisplayStatus)
{
    if (includeDisplayStatus) SetDisplayedInCurrentLoop(type, false);
    if (GetActivityData(type).empty()) return;
    for (const WinStreakConfig* row : GetActivityData(type)) row->ResetAwardStatus();
    Stats().DeleteAll(EventOf(type).reports);
    if (type == Music) Store().Delete(KEY_LAST_MUSIC_MAIN_BAR_PROGRESS);
    Store().Delete(KEY_LAST_WINSTREAK_PROGRESS + NameOf(type));
    Store().Delete(KEY_SHOW_WINSTREAK_REFRESH_ANIMATION + NameOf(type));
}

// ---- what the popups have shown

bool WinStreakDataManager::DisplayedInCurrentLoop(Type type) const
{
    return Store().ReadBool(KEY_WINSTREAK_ACTIVITY_DISPLAYED + NameOf(type));
}
void WinStreakDataManager::SetDisplayedInCurrentLoop(Type type, bool displayed)
{
    Store().WriteBool(KEY_WINSTREAK_ACTIVITY_DISPLAYED + NameOf(type), displayed);
}
float WinStreakDataManager::GetWinstreakActicityProgress(Type type) const
{
    return Store().ReadFloat(KEY_LAST_WINSTREAK_PROGRESS + NameOf(type));
}
void WinStreakDataManager::SetWinstreakActicityProgress(Type type, float progress)
{
    Store().WriteFloat(KEY_LAST_WINSTREAK_PROGRESS + NameOf(type), progress);
}
bool WinStreakDataManager::NeedShowProgressRefreshAnimation(Type type) const
{
    return Store().ReadBool(KEY_SHOW_WINSTREAK_REFRESH_ANIMATION + NameOf(type), true);
}
void WinStreakDataManager::SetNeedShowProgressRefreshAnimation(Type type, bool show)
{
    Store().WriteBool(KEY_SHOW_WINSTREAK_REFRESH_ANIMATION + NameOf(type), show);
}
float WinStreakDataManager::GetMusicMainBarProgress() const
{
    return Store().ReadFloat(KEY_LAST_MUSIC_MAIN_BAR_PROGRESS, 1);
}
void WinStreakDataManager::SetMusicMainBarProgress(float progress)
{
    Store().WriteFloat(KEY_LAST_MUSIC_MAIN_BAR_PROGRESS, progress);
}

PopupDataConfig* WinStreakDataManager::ScheduleRow(Type type)
{
    return PopupManager::Instance().GetPopupDataConfigByResourceName(EventOf(type).resourceName);
}
