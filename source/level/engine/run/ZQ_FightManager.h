#pragma once

#include "config/Ids.h"
#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"
#include "level/engine/items/PropUse.h"
#include "level/engine/run/LevelHolds.h"
#include "level/engine/run/LevelHooks.h"
#include "level/engine/run/LevelView.h"
#include "level/engine/run/ZQ_FightDataManager.h"
#include "level/engine/run/ZQ_FightLevelParams.h"
#include "level/engine/run/ZQ_FightScreen.h"

// A level is built (Init), played (Start) or paused, and then over (End) while the customers leave. A won level plays its
// effect (WaitEnd) before its popup (WaitWin); a lost one goes straight to its popup (WaitQuit).
NAMED_ENUM(ZQ_FightState, Init = 0, Start = 1, Pause = 2, End = 3, WaitEnd = 4, WaitQuit = 5, WaitWin = 6,
           ErrorLoadData = 11)

// The controller of the running level: it builds it, updates it each frame, pauses it while a dialog is open, ends it, and
// decides what a tap on a food does. One level runs at a time.
class ZQ_FightManager final : public SingleTon<ZQ_FightManager>, public ZQ_FightScreen
{
public:
    using Item = Enum_CD0_GConfig_data;
    static constexpr int FrameRate = 60; // the cap while a level runs

    struct Level
    {
        int worldId = 1, kitchenId = 1, level = 1, star = 1;
        auto operator<=>(const Level&) const = default;
    };

    // ---- starting and leaving, behind the loading screen. While one of these runs, further calls do nothing

    // Ends when the level is visible; its goal panel then calls OnStart. False when it can't be built: the player gets a
    // tip, is back on the map, and has paid nothing.
    Task<bool> StartFight(Level level, ZQ_FightChoices choices = {});
    void OnStart();
    Task<bool> OnRetry(std::vector<Item> itemList = {}); // the same level again, with these boosters only
    Task<> OnQuitFight(ZQ_FightResultState result);

    static bool CostsEnergy(const Level& level); // all but the first stars of the first two levels

    // ---- the current run; the pointers are null while there is none

    ZQ_FightConfig* FightConfig() const { return m_FightConfig.get(); }
    const CF9::Helper* VisualConfig() const { return m_FightConfig ? m_FightConfig->VisualConfig() : nullptr; }
    ZQ_FightDataManager* FightData() const { return m_DataManager.get(); }
    // The layers above name the concrete class when they need it: FightMono<ZQ_FightMono>().
    template <class View = LevelView>
    View* FightMono() const
    {
        return static_cast<View*>(m_FightMono.Get());
    }
    const Level& CurrentLevel() const { return m_Level; }
    LevelType LevelTypeD() const { return m_choices.type; }
    ZQ_FightState FightState() const { return _FightState; }
    float FightDuration() const { return m_FightDuration; }                  // seconds since the start, pauses included
    bool HasPlayBegun() const { return m_hasPlayBegun; }                     // the intro is over
    const ZQ_FightLevelParams& LevelParams() const { return m_LevelParams; } // stays after the run, until the next
    bool IsBlueLevel() const { return m_LevelParams.isBlueLevel; }
    const auto& DynamicDifficultyConfig() const { return m_LevelParams.DynamicDifficultyConfig; }

    void OnUpdate(float seconds);                                      // each frame, from the level's view
    bool IsPause() const;                                              // it stands still, for whatever reason
    bool IsStopped() const { return m_holds.Has(LevelHold::Leaving); } // it is being left or replaced, or has been
    bool EnableTouch() const;                                          // otherwise taps in the kitchen are ignored

    bool WatchingAd() const { return m_holds.Has(LevelHold::Ad); }
    void SetWatchingAd(bool isPlaying) { isPlaying ? m_holds.Add(LevelHold::Ad) : m_holds.Release(LevelHold::Ad); }

    // Set by popups, and reset at each start.
    bool WatchedVideo = false;       // an ad was watched in this run, so no second one is offered
    bool ConditionTriggered = false; // a broken lose condition has opened an offer that isn't free

    bool ShowFoodPrice = false; // for debugging: new orders show the price of each dish

    // ---- pausing

    // The app loses focus or the back key is pressed, and the app returns from the background. Both request the pause popup.
    void OnPause();
    void OnResume() { RequestPause(); }
    Task<> OnShowPauseDialog(); // at once
    void OnTriggerPause();      // without a popup; play resumes when no dialog is open
    void OnTriggerContinue(const std::vector<Item>& useItemList = {}); // with boosters that the player adds now
    void OnGuideTriggerPause(); // a tutorial step holds the level until OnGuideTriggerContinue
    void OnGuideTriggerContinue();

    // ---- the end

    enum class Verdict { AfterFlights, Immediate }; // whether a loss waits for earnings that are still flying
    void OnTriggerFightOver(Verdict verdict = Verdict::AfterFlights);
    void OnTriggerFightOverRetry();      // the goal was missed: holds the level for the end offer
    void OnClearTriggerFightOverRetry(); // the offer was taken
    void OnTriggerLose();
    Task<bool> WinEffectEnded(); // false when the run is stopped first

    // Each takes effect only in a level that has this lose condition.
    void OnTriggerCondition_Angry(ZQ_Customer& customer);
    void OnTriggerCondition_Burnt(ZQ_Food& food);
    void OnTriggerCondition_Trash(ZQ_Food& food);
    Enum_CF2_1_lc LoseConditionType() const { return m_LoseConditionType; } // the one that has ended the run, or None
    void OnShowItemUseAni(Item item) const;                                 // shows the item that lets the player go on

    // The continues that the player has paid for in this run; each raises the price of the next.
    int ConditionCount() const { return _ConditionCount; }
    void SetConditionCount(int count);

    // Whether the lose popup should point at an upgrade or a booster: at every second loss of this level and star, counted
    // since the app started or it was last won.
    bool ShowItemTip() const;

    // Counts towards the daily tasks if the level is won.
    void IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType taskType, int num = 1);

    // ---- props

    // Uses one from the stock, and flies a copy of `icon` to its target. False, at no cost, when it has nothing to do.
    bool OnUseItem(const Node& icon, Item item, PropUse use);

    // ---- taps on a food; each returns whether the tap was used

    bool OnTriggerFoodServe(ZQ_Food& food);                                // only serves
    bool OnTriggerFoodCooking(const ZQ_DeviceTool* tapped, ZQ_Food& food); // serves, or else moves it on
    bool OnTriggerFoodDiscard(ZQ_Food* food);
    bool ServeFood(ZQ_Food& food);

    void OnTriggerCombo(CustomerOrder& order); // a dish was served to this order

    // asleep
    void OnGMTriggerWin();   // for the debug panel
    bool TouchEnable = true; // false: taps in the kitchen are ignored until the next start, while the level runs on

private:
    void RequestPause(); // the popup opens in the next frame, except in the first three seconds
    void SetFightState(ZQ_FightState state);
    bool IsOver() const { return _FightState >= ZQ_FightState::End || IsStopped(); }
    Task<bool> ShowPopup(std::function<Task<bool>()> LevelHooks::Popups::* which) const;

    void Reset(const Level& level, const ZQ_FightChoices& choices);
    void PrepareLevelParams();
    Task<bool> Build();
    Task<bool> BuildData();
    Task<bool> BuildView();
    void ShowView();
    Task<> AbortStart();
    void CheckStory();
    Task<> WaitStart();
    void StartLessons();
    void Stop();
    void DestroyRun();

    void UpdateStart(float seconds);
    void StandStill(float seconds);
    void UpdatePause(float seconds);
    void UpdateEnd(float seconds);
    void DecideResult();                   // won as soon as the goal is reached, lost when nothing flies to it any more
    bool IsDialogCheckDue(float interval); // true once per interval of real time
    void PlayWinEffect();
    int ComboCoin(int combo) const;
    Task<> OnWin();
    Task<> OnFailed(int milliseconds);
    void OnCommitDailyTask();
    void AddLevelLoseCount() { m_LevelLoseCount[m_Level]++; }
    void RemoveLevelLoseCount() { m_LevelLoseCount.erase(m_Level); }

    void CountForDifficulty(ZQ_FightResultState result);
    bool ApplyProp(const Node& icon, Item item);

    bool AreConditionsWatched() const;
    void OnTriggerCondition(const BrokenCondition& broken);
    Task<> OfferToGoOn(BrokenCondition broken);
    void OnUseItemTryagain(std::string_view cause, bool watchAd, int diamond);
    void OnUseItemTryagain_Angry(bool watchAd, int diamond) { OnUseItemTryagain("生气", watchAd, diamond); }
    void OnUseItemTryagain_Burnt(bool watchAd, int diamond) { OnUseItemTryagain("烤糊", watchAd, diamond); }
    void OnUseItemTryagain_Trash(bool watchAd, int diamond) { OnUseItemTryagain("垃圾", watchAd, diamond); }
    void OnGiveupUseItem(Enum_CF2_1_lc broken);
    void OnGiveupUseItem_Angry() { OnGiveupUseItem(Enum_CF2_1_lc::Angry); }
    void OnGiveupUseItem_Burnt() { OnGiveupUseItem(Enum_CF2_1_lc::Burnt); }
    void OnGiveupUseItem_Trash() { OnGiveupUseItem(Enum_CF2_1_lc::Trash); }

    Level m_Level;
    ZQ_FightChoices m_choices;
    ZQ_FightLevelParams m_LevelParams;
    std::shared_ptr<ZQ_FightConfig> m_FightConfig;
    std::unique_ptr<ZQ_FightDataManager> m_DataManager;
    Ref<LevelView> m_FightMono;

    ZQ_FightState _FightState = ZQ_FightState::Init;
    bool m_isInTransition = false; // a start or a quit is under way
    bool m_Starting = false;       // OnStart was called
    bool m_TriggerPause = false;   // the pause popup is requested
    LevelHolds m_holds;
    Enum_CF2_1_lc m_LoseConditionType{};
    float m_FightStartDuration = 0; // seconds since play began
    float m_DialogCheckTick = 0;    // real seconds; a negative value delays the next check
    float m_WaitFightEnd = 0;
    float m_FightDuration = 0;
    Task<> m_losePopup; // waits a moment before it opens
    std::map<Enum_DailyTaskConfig_TaskType, int> m_DailyTaskProgress;
    std::map<Level, int> m_LevelLoseCount;

    bool m_hasPlayBegun = false;
    bool m_isCountedForDifficulty = false;
    Task<> m_conditionOffer; // until it is shown
    int _ConditionCount = 0;
    // Moments of Clock::GameNow: neither a change of the device's clock nor a long frame makes them come sooner.
    double NextUseItemTime_Candy = 0, NextUseItemTime_Cake = 0;
    double m_Timer_OnTriggerCondition_Angry = 0, m_Timer_OnTriggerCondition_Burnt = 0;
};

inline ZQ_FightManager& TheLevel() { return ZQ_FightManager::Instance(); }
