#pragma once

#include "config/tables/DailyTaskConfig.h"
#include "engine/time/Task.h"
#include "framework/SingleTon.h"
#include "level/engine/ZQ_FightDataManager.h"

class ZQ_FightMono;

// Being built, played, standing still, over, or impossible to build.
NAMED_ENUM(ZQ_FightState, Init = 0, Start = 1, Pause = 2, End = 3, ErrorLoadData = 11)

// Runs the level that the player is in: builds it, moves it each frame, stops it while a dialog is open, and decides what a
// tap on a food does. One level runs at a time.
class ZQ_FightManager final : public SingleTon<ZQ_FightManager>
{
public:
    struct Level
    {
        int worldId = 1, kitchenId = 1, level = 1, star = 1;
    };
    // Builds the level and its view; play begins with OnStart. False, and no level, when something is missing for it.
    Task<bool> StartFight(Level level, ZQ_FightChoices choices = {});
    void OnStart();
    void Leave();

    ZQ_FightState FightState() const { return _FightState; }
    // None while no level is there.
    ZQ_FightConfig* FightConfig() const { return m_FightConfig.get(); }
    ZQ_FightDataManager* FightData() const { return m_DataManager.get(); }
    ZQ_FightMono* FightMono() const;

    bool EnableTouch() const { return _FightState == ZQ_FightState::Start; }
    void OnUpdate(float seconds); // each frame, from the level's view
    void OnTriggerPause();

    // ---- taps on a food; false when they were of no use

    bool OnTriggerFoodServe(ZQ_Food& food);                                // only to a guest
    bool OnTriggerFoodCooking(const ZQ_DeviceTool* tapped, ZQ_Food& food); // else on to where it goes next
    bool OnTriggerFoodDiscard(ZQ_Food* food);
    bool ServeFood(ZQ_Food& food);

    void OnTriggerCombo(CustomerOrder& order); // a dish was served to it

    // ---- the end

    void OnTriggerFightOver() { SetFightState(ZQ_FightState::End); }
    void OnTriggerFightOverRetry() { SetFightState(ZQ_FightState::End); }
    void OnClearTriggerFightOverRetry() {}
    void OnTriggerContinue() { SetFightState(ZQ_FightState::Start); }
    void OnTriggerLose() { SetFightState(ZQ_FightState::End); }
    void OnTriggerCondition(Enum_CF2_1_lc) {}
    void IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType, int = 1) {}

private:
    void SetFightState(ZQ_FightState state);
    Task<bool> BuildView(const Level& level);
    // True once in so many real seconds.
    bool IsTimeToLook(float seconds);

    std::shared_ptr<ZQ_FightConfig> m_FightConfig;
    std::unique_ptr<ZQ_FightDataManager> m_DataManager;
    Ref<ZQ_FightMono> m_FightMono;
    ZQ_FightState _FightState = ZQ_FightState::Init;
    float m_DialogCheckTick = 0; // real seconds; below 0 the next look is later
};
