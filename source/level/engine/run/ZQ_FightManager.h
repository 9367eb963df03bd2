#pragma once

#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"
#include "level/engine/run/LevelHooks.h"
#include "level/engine/run/LevelView.h"
#include "level/engine/run/ZQ_FightDataManager.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"

// Being built, played, standing still. Then it is over (End) and the guests go home. A won level celebrates (WaitEnd) before
// its popup comes (WaitWin), a lost one shows its popup at once (WaitQuit).
NAMED_ENUM(ZQ_FightState, Init = 0, Start = 1, Pause = 2, End = 3, WaitEnd = 4, WaitQuit = 5, WaitWin = 6,
           ErrorLoadData = 11)

// How the player has left a level.
enum class ZQ_FightResultState { Pause, Win, Fail };

// Runs the level that the player is in: builds it, moves it each frame, stops it while a dialog is open, ends it, and decides
// what a tap on a food does. One level runs at a time.
class ZQ_FightManager final : public SingleTon<ZQ_FightManager>
{
public:
    struct Level
    {
        int worldId = 1, kitchenId = 1, level = 1, star = 1;
    };

    // ---- into a level and out of it, behind the loading screen. While one of these is under way, the others do nothing

    // Ends when the level can be seen; its goal panel then calls OnStart. False when it can't be built: the player was told,
    // is back on the map, and has paid nothing.
    Task<bool> StartFight(Level level, ZQ_FightChoices choices = {});
    void OnStart();
    Task<bool> OnRetry(); // the same level anew
    Task<> OnQuitFight(ZQ_FightResultState result);

    static bool CostsEnergy(const Level& level); // all but the very first ones

    // ---- what runs. None while there is no level

    ZQ_FightConfig* FightConfig() const { return m_FightConfig.get(); }
    ZQ_FightDataManager* FightData() const { return m_DataManager.get(); }
    // The layers above name the concrete class when they need it: FightMono<ZQ_FightMono>().
    template <class View = LevelView>
    View* FightMono() const
    {
        return static_cast<View*>(m_FightMono.Get());
    }
    const Level& CurrentLevel() const { return m_Level; }
    ZQ_FightState FightState() const { return _FightState; }

    // ---- time

    void OnUpdate(float seconds); // each frame, from the level's view
    bool IsPause() const;
    bool EnableTouch() const; // else taps in the kitchen do nothing
    bool WatchingAd = false;  // the player watches an advertisement, and isn't asked anything

    // The player looks away, or wants a break: he comes back to the pause popup. Not in the first moments of a level.
    void OnPause();
    Task<> OnShowPauseDialog(); // at once
    void OnTriggerPause();      // without a popup; play goes on when no dialog is open any more
    void OnTriggerContinue();
    void OnGuideTriggerPause(); // a lesson holds the level until it lets go
    void OnGuideTriggerContinue();

    // ---- the end

    void OnTriggerFightOver(); // the goal is reached, or nobody comes any more
    // The goal isn't reached, and the player may be asked whether he wants to go on; or he does.
    void OnTriggerFightOverRetry();
    void OnClearTriggerFightOverRetry();
    void OnTriggerLose(); // he gives up
    // Something happened that the level may forbid: then it is lost at once.
    void OnTriggerCondition(Enum_CF2_1_lc what);
    Enum_CF2_1_lc LoseConditionType() const { return m_LoseConditionType; } // that the level was lost by, or none

    // Counts for the tasks of the day, if the level is won.
    void IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType taskType, int num = 1);

    // ---- taps on a food; false when they were of no use

    bool OnTriggerFoodServe(ZQ_Food& food);                                // only to a guest
    bool OnTriggerFoodCooking(const ZQ_DeviceTool* tapped, ZQ_Food& food); // else on to where it goes next
    bool OnTriggerFoodDiscard(ZQ_Food* food);
    bool ServeFood(ZQ_Food& food);

    void OnTriggerCombo(CustomerOrder& order); // a dish was served to it

private:
    class OnTheWay;

    void SetFightState(ZQ_FightState state);
    bool IsOver() const { return _FightState >= ZQ_FightState::End; }

    void Reset(const Level& level, const ZQ_FightChoices& choices);
    Task<bool> Build();
    Task<bool> BuildView();
    Task<> WaitStart();
    void Leave();
    const LevelHooks::Popups& Popups() const;

    void UpdateStart(float seconds);
    void UpdatePause(float seconds);
    void UpdateEnd(float seconds);
    // True once in so many real seconds.
    bool IsTimeToLook(float seconds);
    Task<> OnWin();
    Task<> OnFailed(int milliseconds);

    Level m_Level;
    ZQ_FightChoices m_choices;
    std::shared_ptr<ZQ_FightConfig> m_FightConfig;
    std::unique_ptr<ZQ_FightDataManager> m_DataManager;
    Ref<LevelView> m_FightMono;

    ZQ_FightState _FightState = ZQ_FightState::Init;
    bool m_isOnTheWay = false; // into a level or out of one
    bool m_Starting = false;   // the goal was shown
    bool m_GuidePause = false, m_TriggerRetry = false, m_TriggerPause = false;
    Enum_CF2_1_lc m_LoseConditionType{};
    int m_framesPlayed = 0;
    float m_DialogCheckTick = 0; // real seconds; below 0 the next look is later
    float m_WaitFightEnd = 0;
    std::map<Enum_DailyTaskConfig_TaskType, int> m_DailyTaskProgress;
};

inline ZQ_FightManager& TheLevel() { return ZQ_FightManager::Instance(); }
