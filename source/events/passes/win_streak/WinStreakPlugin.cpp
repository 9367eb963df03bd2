/*
 * Connects the three win-streak events to the schedule, the levels, the cloud save and the
 * analytics. The level hooks pass wins and losses to WinStreakDataManager, which holds the state
 * that everything here reads; the leave checks tell the player what a lost level costs and clear
 * the count. The policies open the pages and start new cycles, and the settling steps pay gifts
 * left over after the end. PLUG_IN registers it all, and the templates tell the events apart by
 * their Type or page class.
 */
#include "config/AddressableAssetManager.h"
#include "events/passes/win_streak/WinStreakCakeBoxes.h"
#include "events/passes/win_streak/WinStreakCakePopup.h"
#include "events/passes/win_streak/WinStreakIceCreamPopup.h"
#include "events/passes/win_streak/WinStreakMusicFestivalPopup.h"
#include "level/popups/drops/DropHooks.h"
#include "level/popups/drops/ZQ_ActFightDropContainer.h"
#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/win/WinHooks.h"
#include "map/hub/EventPage.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/PlayerHooks.h"
#include "player/stores/SGameLevelStats.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

namespace
{
using Streaks = WinStreakDataManager;
using Type = Streaks::Type;

// Each id is used twice in PLUG_IN, for the level hooks and for the leave check, which must name
// the same event.
constexpr int CakeRow = 1400006, IceCreamRow = 1400010, MusicRow = 1400032; // of the schedule

// ---- schedule

// The ice cream has paid each win.
bool HasGift(Type type)
{
    return type != Streaks::IceCream &&
           std::ranges::any_of(Streaks::Instance().GetActivityData(type), &WinStreakConfig::IsClaimable);
}

// Takes all that differs between the events from the page class: RowName for the schedule and the
// dialog, ActivityType for the state.
template <class Popup>
class WinStreakPolicy : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register(Popup::RowName, this); }
    bool CanShowPopup(Row&) const override
    {
        // The page may show as long as a reward is open, and otherwise once per cycle, until
        // MarkShown sets the flag.
        const Streaks& streaks = Streaks::Instance();
        return streaks.ExsitNotObtainedAward(Popup::ActivityType) ||
               !streaks.DisplayedInCurrentLoop(Popup::ActivityType);
    }
    bool HasSomethingToLose(Row&) const override
    {
        const Streaks& streaks = Streaks::Instance();
        // The count starts anew in each phase, so a player in phase 2 with 0 wins still has
        // progress to lose.
        return streaks.WinCount(Popup::ActivityType) > 0 || streaks.GetCurrentActivityPhase(Popup::ActivityType) > 1;
    }
    void OnRefresh(Row&) const override
    {
        // Gifts still waiting belong to the old cycle, so they are paid before the next one
        // starts.
        if (HasGift(Popup::ActivityType)) Streaks::Instance().PayRemaining(Popup::ActivityType);
        Streaks::Instance().StartCycle(Popup::ActivityType);
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        return OpenDialog<Popup>(std::move(path));
    }
};

struct ZQWinStreakCakePopupPolicy final : WinStreakPolicy<WinStreakCakePopup>
{
    // The cake also pays and starts a new cycle when its finished state is reset, by the same path
    // as a refresh.
    void OnFinishedStateReset(Row& row) const override { OnRefresh(row); }
};

struct ZQWinStreakIceCreamPopupPolicy final : WinStreakPolicy<WinStreakIceCreamPopup>
{
    // Nothing to claim there.
    bool CanShowPopup(Row&) const override { return !Streaks::Instance().DisplayedInCurrentLoop(Streaks::IceCream); }
};

struct ZQWinStreakMusicFestivalPopupPolicy final : WinStreakPolicy<WinStreakMusicFestivalPopup>
{
};

void SettleIceCream(const Action<>& complete)
{
    Streaks& streaks = Streaks::Instance();
    // The award status is reset only when no streak is running; with even one win it stays as it
    // is.
    if (streaks.WinCount(Streaks::IceCream) == 0) streaks.ResetAwardStatus(Streaks::IceCream, false);
    complete();
}

// The last win may have come minutes before the end.
void SettleGifts(const Action<>& complete)
{
    // Pays only when the event has a schedule row, a claimable gift and an end that has passed;
    // while the row is available, the player can still claim on the page. The ice cream is left
    // out because HasGift is false for it in any case.
    for (const Type type : {Streaks::Cake, Streaks::Music})
        if (PopupDataConfig* row = Streaks::ScheduleRow(type); row && HasGift(type) && !row->IsAvailable())
            Streaks::Instance().PayRemaining(type);
    // Called on every path, whether or not anything was paid.
    complete();
}

// ---- levels

template <Type type>
void AddStreak(const char* name, int rowId)
{
    // The type is a template argument, so the lambdas need no capture and each event gets its own
    // set of hooks.
    DropHooks::winStreaks.Add(
        name, {.rowId = rowId,
               .countWin =
                   [] {
                       // Sent before CountWin, so the event is reported with the streak as it
                       // stood before this win. The loss below keeps the same order.
                       if (type == Streaks::Cake)
                           QTRPro_SGameEvent::SendEvent_LevelEnterWinningstreak(QTRPro_SGameEvent::StreakMoment::Win);
                       Streaks::Instance().CountWin(type);
                   },
               .rememberLoss =
                   [] {
                       if (type == Streaks::Cake)
                           QTRPro_SGameEvent::SendEvent_LevelEnterWinningstreak(QTRPro_SGameEvent::StreakMoment::Loss);
                       Streaks::Instance().RememberLoss(type);
                   },
               .clearCount = [] { Streaks::Instance().ClearWinCount(type); }});
}

// A streak ends with a blue level that isn't won, and, untold, with a level of any kind that the player quits. A loss is
// counted by the drops, before the checks are asked.
template <Type type>
struct StreakCheck : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    bool LosesSomething() const override
    {
        // With 3 wins, quitting a level that isn't blue gives true here, yet InItsLevels returns
        // an empty list, so the loss isn't listed. Failing such a level without quitting gives
        // false, and with 0 wins there is nothing to lose anywhere.
        return (isQuit || ZQ_ActFightDropContainer::IsBlueLevel()) && Streaks::Instance().WinCount(type) > 0;
    }
    void OnClearActData() const override { Streaks::Instance().ClearWinCount(type); }

protected:
    // Lists the item only in blue levels, the ones that count for the streak.
    static LostItems InItsLevels(const ZQ_ActFightConfirmItem& item)
    {
        return ZQ_ActFightDropContainer::IsBlueLevel() ? LostItems{item} : LostItems();
    }
};

struct ZQ_ActFightConfirmCheck_Cake final : StreakCheck<Streaks::Cake>
{
    using StreakCheck::StreakCheck;
    LostItems OnCheckActConfirmLostItem() const override
    {
        return InItsLevels({.Icon = "Assets/Duviriz/Act_WinStreakCake/icon/icon.png",
                            .Count = Streaks::Instance().WinCount(Streaks::Cake)});
    }
    std::string OnGetActConfirmLostProgressPrefab() const override
    {
        return "Assets/Duviriz/Act_WinStreakCake/fight/Prefab/ConfirmProgress_Cake.prefab";
    }
};

struct ZQ_ActFightConfirmCheck_Music final : StreakCheck<Streaks::Music>
{
    using StreakCheck::StreakCheck;
    LostItems OnCheckActConfirmLostItem() const override
    {
        return InItsLevels({.Icon = "Assets/Duviriz/Act_WinStreakMusicFestival/icon/icon.png",
                            .Count = Streaks::Instance().WinCount(Streaks::Music)});
    }
    std::string OnGetActConfirmLostProgressPrefab() const override
    {
        return "Assets/Duviriz/Act_WinStreakMusicFestival/fight/Prefab/ConfirmProgress_Music.prefab";
    }
};

// Names neither a count nor a progress prefab, so both stay at what the base types provide.
struct ZQ_ActFightConfirmCheck_Icecream final : StreakCheck<Streaks::IceCream>
{
    using StreakCheck::StreakCheck;
    LostItems OnCheckActConfirmLostItem() const override
    {
        return InItsLevels({.Icon = "Assets/Duviriz/Act_WinStreakIceCream/fight/ice_cream_icon.png"});
    }
};

// ---- the cloud save

// Streaks don't move to another phone.
void LeaveOutStreaks(ZQKVDataBase& statistics)
{
    using enum SGameLevelStats::Stat;
    // Three values for each event: the count, the stage and the count per stage. A new streak
    // event needs its own three here.
    for (const auto stat :
         {CakeStreakCount, CakeStreakStage, CakeStreakStageCount, IceCreamStreakCount, IceCreamStreakStage,
          IceCreamStreakStageCount, MusicStreakCount, MusicStreakStage, MusicStreakStageCount})
        SGameLevelStats::DeleteKey(statistics, stat);
    // The marks of obtained awards go with the counts; otherwise a restored save would hold
    // claimed levels without the streak that reached them.
    statistics.DeleteAll(WinStreakConfig::WinStreakAwardObtainPrefix);
}

// ---- analytics, which follows the cake

AnalyticsHooks::StreakPosition CountStreakEvent()
{
    using Stat = SGameLevelStats::Stat;
    // Only two stages are reported: phases 0 and 1 become 1, and all later ones become 2.
    const int stage = Streaks::Instance().GetCurrentActivityPhase(Streaks::Cake) < 2 ? 1 : 2;
    SGameLevelStats& stats = SGameLevelStats::Instance();
    // Counts this event before reading the total, so after 4 earlier events in the stage it
    // reports 5. Each call adds one, so it must be called just once per event.
    stats.Add(Stat::CakeStreakStageCount, stage, 1);
    return {.stage = stage,
            .level = Streaks::Instance().WinCount(Streaks::Cake) + 1,
            .stageEvents = stats.Get(Stat::CakeStreakStageCount, SGameLevelStats::Scope::Total, stage)};
}

std::optional<AnalyticsHooks::StreakAward> AvailableStreakAward()
{
    const WinStreakConfig* row = Streaks::Instance().GetAvailableAward(Streaks::Cake);
    // An empty result means that no cake reward is waiting.
    if (!row) return std::nullopt;
    return AnalyticsHooks::StreakAward{row->phase, row->level, row->GetDescription()};
}
} // namespace

PLUG_IN(WinStreak)
{
    AddToCatalogue<WinStreakConfig>();
    AddPopupPolicy<ZQWinStreakCakePopupPolicy>();
    AddPopupPolicy<ZQWinStreakIceCreamPopupPolicy>();
    AddPopupPolicy<ZQWinStreakMusicFestivalPopupPolicy>();
    ActivityStatusManager::steps.Add("WinStreakIceCream", {.run = SettleIceCream});
    // Unlike the ice-cream step, this one compares with the end of the event, so it asks for
    // network time.
    ActivityStatusManager::steps.Add("WinStreakGifts", {.run = SettleGifts, .needsNetworkTime = true});
    ScheduleHooks::isScreenTaken.Add("WinStreakCake", EventPage::IsOpen<WinStreakCakeView>);

    AddStreak<Streaks::Cake>("Cake", CakeRow);
    AddStreak<Streaks::IceCream>("IceCream", IceCreamRow);
    AddStreak<Streaks::Music>("Music", MusicRow);
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_Cake>("Cake", CakeRow);
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_Music>("Music", MusicRow);
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_Icecream>("Icecream", IceCreamRow);

    PlayerHooks::trimCloudStatistics.Add("WinStreak", LeaveOutStreaks);
    AnalyticsHooks::countStreakEvent.Add("WinStreak", CountStreakEvent);
    AnalyticsHooks::availableStreakAward.Add("WinStreak", AvailableStreakAward);
}
