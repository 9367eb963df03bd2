#pragma once

#include "config/Ids.h"
#include "engine/time/Task.h"
#include "level/engine/cooking/RunRecipes.h"
#include "level/engine/cooking/ZQ_Device.h"
#include "level/engine/customers/CustomerQueue.h"
#include "level/engine/items/RunBoosters.h"
#include "level/engine/run/LevelView.h"
#include "level/engine/run/ZQ_FightActData.h"
#include "level/engine/scripted/ZQ_VisualCook.h"
#include "level/engine/tables/ZQ_FightConfig.h"

#include <optional>

struct CF0_6;
struct ZQ_DynamicDifficultyData;

// What the player or an event has chosen for a level.
struct ZQ_FightChoices
{
    LevelType type = LevelType::Main;
    bool isFlagLevel = false;
    std::vector<Enum_CD0_GConfig_data> boosters;
    std::optional<CF2_1> level;        // replaces the row of the kitchen's table
    bool FoodGuideDisableFlag = false; // its dishes aren't new to the player
    Action<> startLoading;             // called once the loading screen covers the previous view
};

enum class ZQ_FightDataStatus { Failed = 0, Success = 1 };

// The data of one run of a level: its goal and difficulty, the devices and foods, and the customers. Each run has its own.
// What isn't in ZQ_FightDataManager.cpp is in the file that its section names.
class ZQ_FightDataManager final : public Object
{
public:
    using Item = Enum_CD0_GConfig_data;

    // Fails, with an error in the log, when the tables lack a row that the run needs.
    ZQ_FightDataStatus Init(std::shared_ptr<ZQ_FightConfig> config, int lv, int star,
                            const ZQ_FightChoices& choices = {});
    void ApplyDynamicDifficulty(const ZQ_DynamicDifficultyData& adjustment); // after Init
    void InitCustomer();                                                     // builds the queue (Modes.cpp)
    void SetFightMono(LevelView& view) { m_FightMono = &view; }

    // The level's presets, which the view applies once its nodes are in place.
    const CF2_2::Helper::Rows& LevelCfgDetailList() const;
    void OnInitFoodBeforeStartFight(int deviceId, int foodId);
    void OnInitCustomerBeforeStartFight(const CF2_2& row);

    // ---- the level's settings

    const ZQ_FightConfig& Config() const { return *m_config; }
    const CF2_1& LevelCfg() const { return m_LevelCfg; }
    LevelType GetLevelType() const { return m_LevelType; }

    const CF1& CfgMode2() const { return m_CfgMode2; }                 // the arrival row
    const CF1::Helper::Groups& CfgMode3() const { return m_CfgMode3; } // the fixed customer groups, which come first
    const CF1::Helper::Groups& CfgMode4() const { return m_CfgMode4; } // the random ones
    // The steps that teach the level's new dish, with and without holding the level.
    const CF1::Helper::Rows& FoodGuide1List() const { return m_config->m_CF1_Cfg.GetGuide1ListbyLv(m_LevelCfg.lv); }
    const CF1::Helper::Rows& FoodGuide2List() const { return m_config->m_CF1_Cfg.GetGuide2ListbyLv(m_LevelCfg.lv); }

    int Combo3Coin = 10, Combo4Coin = 15, Combo5Coin = 15;
    int CookPriceFood() const { return _cookPriceFood; }      // coins for a dish when dishes are the goal
    int CookPriceGood() const { return _cookPriceGood; }      // coins for a like when likes are the goal
    int ComboSecondsAdd() const { return m_comboSecondsAdd; } // extra time for the next dish of a combo

    int PatienceSeconds() const { return _PatienceSeconds; }
    int PatienceGoodSeconds() const { return _PatienceGoodSeconds; } // that must be left for a like
    int PatienceFoodSeconds() const { return _PatienceFoodSeconds; } // that a served dish gives back
    bool PatienceOverflow() const { return _PatienceOverflow; }
    int Cook2TimeSeconds() const { return _Cook2TimeSeconds; } // until cooked food has burnt

    // An order that uses less patience than this brings the next customer early, at most once per cool-down. In seconds.
    float CustomerOrderTriggerPatience() const { return _customerOrderTriggerPatience; }
    float CustomerOrderTriggerCD() const { return _customerOrderTriggerCD; }
    float RandomCustomerSpeed() const;

    RunBoosters& Boosters() { return m_boosters; }
    const RunBoosters& Boosters() const { return m_boosters; }
    bool IsUsingItem(Item item) const { return m_boosters.IsUsingItem(item); } // in any of its forms

    // ---- devices and foods. Lookups return null or 0 for an unknown id; setters never lower a level

    const std::vector<std::unique_ptr<ZQ_Device>>& Devices() const { return m_DeviceList; }
    ZQ_Device* GetDeviceById(int id) const;
    ZQ_Device* FindDevice(int id) const { return GetDeviceById(id); }
    int GetDeviceLvById(int id) const;
    void SetDeviceLvById(int id, int lv);
    const ZQ_FoodCfg* GetFoodById(int id) const;
    int GetFoodLvById(int id) const;
    void SetFoodLvById(int id, int lv);

    ZQ_DeviceTool* FindDeviceTool(int id) const; // the device's first slot
    // The first one that can hold food, and with `empty` holds none.
    ZQ_DeviceTool* FindDeviceToolStorage(int id, bool empty) const;
    std::vector<ZQ_DeviceTool*> GetDeviceToolsWhereHaveFood(int foodId) const;
    // For tutorials to point at: of a food that can burn the first, of any other the one that has waited longest.
    ZQ_Food* FindFood(int id) const;

    const RunRecipes& Recipes() const { return m_recipes; }
    void PlayFoodSound(int foodId) const;
    // Plays stars over the devices that were unlocked or upgraded since the kitchen was last played.
    void OnCheckUpgradeEffect() const;

    // ---- scripts (../scripted/ScriptedRun.cpp)

    void OnStartVisualCook(CF9& entry, ZQ_DeviceTool& slot); // unless the entry row is switched off
    const std::vector<ZQ_VisualCook>& VisualCookList() const { return m_VisualCookList; } // those that wait
    void Visual_StopAll() { m_VisualCookList.clear(); }

    // ---- customers (Modes.cpp, and what they pay: ../customers/Serving.cpp)

    // Everybody in the room, including those who are leaving.
    const CustomerQueue::Room& CustomerListInFight() const { return m_CustomerListInFight; }
    std::vector<ZQ_Customer*> GetCustomerListForServeFood(int foodId) const; // who wants it, the least patient first
    void OnCustomerOnResume();
    void ResetCustomerPatience();
    void AllCustomerLeave();

    // Called by customers. Earnings fly from `dish` to the goal counter.
    void CustomerStandBy(); // one has sat down
    void OnTriggerServeFood(int foodId, const Node* dish);
    void OnTriggerServeFoodGood(const Node* dish); // an order was completed in time for a like
    void OnTriggerServeOrderCompleted(float patienceUsed);

    // ---- the goal (../customers/Serving.cpp, and its end: Modes.cpp)

    struct Progress
    {
        float SecondsLeft = 0; // time mode
        int GuestsToCome = 0;  // customer mode: who has yet to enter
        int GuestsShown = 0;   // customer mode: who has yet to sit down, as the top bar shows it
        int Target = 0;
        int Reached = 0;                  // rises when an icon lands in the goal counter
        int ReachedWithFlying = 0;        // rises when it takes off; decides the win
        int BasicCoin = 0, CoinCombo = 0; // earned with dishes and likes, and with combos
        int RetryCount = 0;               // continues taken
    };
    const Progress& GetProgress() const { return m_progress; }
    bool IsWin() const { return m_progress.Reached >= m_progress.Target; }
    bool IsReached() const { return m_progress.ReachedWithFlying >= m_progress.Target; } // with what still flies
    bool IsTimeLeft() const;                                                             // otherwise taps are ignored
    bool IngnoreCondition() const; // this near the end, a lose condition no longer applies

    int GetFoodPriceById(int id) const; // the sum of its parts, at their levels in this run
    void OnTriggerComboCoin(int coin);
    void OnDoubleCoin(); // for the double-income booster when it is added during the run

    // ---- what the run collects for live events (../customers/Serving.cpp). The top bar adds the entries, and counts

    const std::vector<std::shared_ptr<ZQ_FightActData>>& ActDataList() const { return m_ActDataList; }
    void ClearActData() { m_ActDataList.clear(); }
    void AddActData(std::shared_ptr<ZQ_FightActData> entry) { m_ActDataList.push_back(std::move(entry)); }
    int GetActDataCount(ZQ_FightActType actType) const; // 0 without an entry

    // ---- updates (Modes.cpp); the controller calls one of them each frame, by its state

    void OnUpdateFighting(float seconds);
    void OnUpdatePause(float seconds);
    void OnUpdate_Retry(float seconds);  // waits for flying earnings, then ends the run or opens the end offer
    void OnUpdateFighEnd(float seconds); // the customers walk out

    // ---- the end offer (Modes.cpp)

    void ShowEndPopupGuest() { ShowEndPopup(Enum_CF2_1_m::CustomerMode); }
    void ShowEndPopupTime() { ShowEndPopup(Enum_CF2_1_m::TimeMode); }
    void OnUseItemTryagain(bool wad, int diamond); // more customers or seconds; fewer when an ad has paid (`wad`)
    void OnGiveupUseItem();
    void ResetForRetry(); // for any continue: burnt food is restored, and all customers get their patience back

    // asleep
    bool CheckFlag() const { return m_ShowEndPopup; }      // the end popup is open
    const CF1& CfgMode1() const { return m_CfgMode1; }     // the patience row
    int CookPriceExAdd() const { return _cookPriceExAdd; } // extra coins for a dish when coins are the goal
    int CurrentTargetValue() const { return m_progress.Reached; }
    static const CF0_6* GetCustomerConfigById(int id);

private:
    void InitPrices();
    void InitFastServe();
    bool InitProgress();
    bool InitDifficulty();
    void SetPatienceSeconds(int seconds);
    void InitBurning();
    bool InitDevices();
    void InitFoods();
    void ApplyUpgrades();
    void ApplyAdvisedUpgrades();
    void ApplyMinimumLevels();
    ZQ_Device& RaiseDevice(int id, int lv);
    void RaiseFood(int id, int lv);
    std::string WithLevel(std::string_view message) const; // for the log

    void Visual_OnInit();
    void OnUpdateFightingVisual(float seconds);
    void OnUpdateLogicAuto(CF9& entry);
    void OnUpdateAIAction_L_P1_P2(CF9& entry); // on device p1, if it has level p2

    bool IsTimeMode() const { return m_LevelCfg.m == Enum_CF2_1_m::TimeMode; }
    bool IsAnybodyInFight() const;
    void OnUpdateCustomer(float seconds);
    void OnUpdate_CustomerMode(float seconds);
    void OnUpdateMode(float seconds);
    void OnUpdate_TimeMode(float seconds);
    void CheckEnd();
    void OnTriggerGameEndRetry() { ShowEndPopup(m_LevelCfg.m); }
    Task<> ShowEndPopup(Enum_CF2_1_m mode);

    void Earn(int value, const Node* from);
    void EarnAtOnce(int value);
    struct Bill
    {
        int dish = 0;         // that is being priced
        std::set<int> paid{}; // each part counts once
    };
    int PriceOf(int id, Bill& bill, int depth) const;

    std::shared_ptr<ZQ_FightConfig> m_config;
    Ref<LevelView> m_FightMono;
    CF2_1 m_LevelCfg;
    LevelType m_LevelType{};
    CF1 m_CfgMode1, m_CfgMode2;
    CF1::Helper::Groups m_CfgMode3, m_CfgMode4;
    RunBoosters m_boosters;
    RunRecipes m_recipes{*this};

    int _cookPriceFood = 10, _cookPriceGood = 10, _cookPriceExAdd = 0;
    int m_comboSecondsAdd = 0;
    int _PatienceSeconds = 0, _PatienceGoodSeconds = 0, _PatienceFoodSeconds = 0;
    bool _PatienceOverflow = false;
    int _Cook2TimeSeconds = 0;
    float _customerOrderTriggerPatience = 0, _customerOrderTriggerCD = 2;
    int _CustomerSpeedMin = 5, _CustomerSpeedMax = 15; // on a scale of 0 to 20

    std::vector<std::unique_ptr<ZQ_Device>> m_DeviceList; // in update order
    std::map<int, ZQ_FoodCfg> m_Foods;
    std::vector<ZQ_VisualCook> m_VisualCookList;
    float m_VisualCookingTime = 0; // seconds since the automatic scripts were last started
    CustomerQueue m_queue;
    CustomerQueue::Room m_CustomerListInFight;

    std::vector<std::shared_ptr<ZQ_FightActData>> m_ActDataList;
    Progress m_progress;
    float m_GuideCheckTick = 0;
    float m_DelayRetryTick = 0;            // seconds since the start, or since the last continue
    float m_CurrentModeWaitingSeconds = 0; // seconds since the time ran out
    float m_RetryDelay = 0;                // seconds since the run ended short of its goal
    bool m_ShowEndPopup = false;
    int m_SoundCount = 0; // the whole second that has ticked last
};
