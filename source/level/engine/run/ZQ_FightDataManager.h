#pragma once

#include "config/Enum_CD0_GConfig.h"
#include "level/engine/cooking/ZQ_Device.h"
#include "level/engine/customers/CustomerQueue.h"
#include "level/engine/tables/ZQ_FightConfig.h"

// What the player or an event has chosen for a level.
struct ZQ_FightChoices
{
    LevelType type = LevelType::Main;
    std::vector<Enum_CD0_GConfig_data> boosters;
    const CF2_1* level = nullptr; // in place of the one that the kitchen's tables have
    Action<> startLoading;        // the loading screen covers everything: whoever was there before can go
};

// Everything that belongs to one run of a level: what the level asks for, how patient its guests are, the kitchen's devices
// and what lies on them. Each run has its own.
class ZQ_FightDataManager final : public Object
{
public:
    using Item = Enum_CD0_GConfig_data;

    // False, and a line in the log, when the tables lack something that no run can do without.
    bool Init(std::shared_ptr<ZQ_FightConfig> config, int lv, int star, const ZQ_FightChoices& choices = {});
    void OnInitFoodBeforeStartFight(int deviceId, int foodId); // what already lies there when the level begins

    const ZQ_FightConfig& Config() const { return *m_config; }
    const CF2_1& LevelCfg() const { return m_LevelCfg; }
    LevelType GetLevelType() const { return m_LevelType; }

    // ---- devices and foods with their levels, which upgrades raise and nothing lowers

    const std::vector<std::unique_ptr<ZQ_Device>>& Devices() const { return m_DeviceList; }
    ZQ_Device* GetDeviceById(int id) const;
    int GetDeviceLvById(int id) const; // 0 for what isn't there
    void SetDeviceLvById(int id, int lv);
    int GetFoodLvById(int id) const;
    void SetFoodLvById(int id, int lv);
    // Of the first slot of a device that has a place for food, and with `empty` none on it.
    ZQ_DeviceTool* FindDeviceToolStorage(int id, bool empty) const;
    // Stars over what the player has upgraded or won since he was here last.
    void OnCheckUpgradeEffect() const;

    // ---- recipes: where a food goes next. Each answers with the slot that it got to, or none

    // On from the slot where the player has tapped it.
    ZQ_DeviceTool* OnGenerateFood(const ZQ_DeviceTool* tapped, ZQ_Food& food);
    // Out of nothing, as a jar gives batter.
    ZQ_DeviceTool* OnGenerateNewFood(const ZQ_DeviceTool* tapped, int foodId);
    static void PlayFoodSound(const CF4* food);

    // A food of that kind on a slot, to point at: of those that burn the first, of others the one cooked longest. Or none.
    ZQ_Food* FindFood(int id) const;

    // ---- guests

    void InitCustomer();                                                                     // settles who will come
    const CustomerQueue::Room& CustomerListInFight() const { return m_CustomerListInFight; } // those who leave, too
    // Who can take the dish, the least patient first.
    std::vector<ZQ_Customer*> GetCustomerListForServeFood(int foodId) const;
    void ResetCustomerPatience();
    void AllCustomerLeave();
    // Sits there from the start, as a row of the level says.
    void OnInitCustomerBeforeStartFight(const CF2_2& row);

    // What guests tell of themselves. What they bring flies from `dish` to the goal.
    void CustomerStandBy(); // has sat down
    void OnTriggerServeFood(int foodId, const Node* dish);
    void OnTriggerServeFoodGood(const Node* dish); // was served in time for a like
    void OnTriggerServeOrderCompleted(float patienceUsed);

    int GetFoodPriceById(int id) const; // with all that it is made of, at the levels that the player has
    void OnTriggerComboCoin(int coin);

    // ---- boosters in use

    bool IsUsingItem(Item booster) const; // of any kind: for a while, or for this level

    // ---- time

    void OnUpdateFighting(float seconds);
    void OnUpdatePause(float seconds);
    void OnUpdate_Retry(float seconds);                        // while the player may soon be asked whether to go on
    void OnUpdateFighEnd(float seconds);                       // when all is over and the guests go
    int Cook2TimeSeconds() const { return _Cook2TimeSeconds; } // until cooked food has burnt

    // What ends the level, and what must be reached until then.
    struct Progress
    {
        float SecondsLeft = 0;                 // in levels that take a time
        int GuestsToCome = 0, GuestsShown = 0; // in the others: behind the door, and on the top bar
        int Target = 0;
        int Reached = 0, ReachedWithFlying = 0; // counted when it lands on the top bar, and when it takes off
        int BasicCoin = 0, CoinCombo = 0;       // earned with dishes and likes, and with combos
        int RetryCount = 0;                     // how often the player has paid to go on
    };
    const Progress& GetProgress() const { return m_progress; }
    bool IsWin() const { return m_progress.Reached >= m_progress.Target; }
    bool IsTimeLeft() const;       // else no tap counts any more
    bool IngnoreCondition() const; // so near the end, a mistake no longer loses the level

    // The player goes on: with more guests or seconds, fewer of them when an advertisement has paid. Or gives up.
    void OnUseItemTryagain(bool wad, int diamond);
    void OnGiveupUseItem();

    // What is paid, in coins.
    struct Prices
    {
        int Combo3 = 10, Combo4 = 15, Combo5 = 15;
        int Food = 10; // a dish, where dishes are the goal
        int Good = 10; // a like, where likes are
    };
    const Prices& GetPrices() const { return m_prices; }

    // How guests are treated.
    struct Guests
    {
        int PatienceSeconds = 0;     // that they have
        int PatienceGoodSeconds = 0; // that must be left for a like
        int PatienceFoodSeconds = 0; // that a dish gives back
        bool PatienceOverflow = false;
        int SpeedMin = 5, SpeedMax = 15;
        // Who is served that fast, in seconds, brings the next one earlier, but not again before the other time is over.
        float OrderTriggerPatience = 0, OrderTriggerCD = 2;
        CF1 refresh; // how they follow each other
        // The groups they come in: first these in turn, then any of those.
        const CF1::Helper::Groups *fixed = nullptr, *random = nullptr;
    };
    const Guests& GetGuests() const { return m_guests; }

private:
    void InitPrices();
    bool InitProgress();
    bool InitGuests();
    void InitBurning();
    bool InitDevices();
    void InitFoods();
    void ApplyUpgrades();
    void LogMissing(std::string_view what) const;

    bool IsLevelWithTime() const { return m_LevelCfg.m == Enum_CF2_1_m::TimeMode; }
    bool IsAnybodyInFight() const;
    void OnUpdateCustomer(float seconds);
    void OnUpdateMode(float seconds);
    void OnUpdateTime(float seconds);
    bool HasEnded(float seconds);
    bool IsReached() const { return m_progress.ReachedWithFlying >= m_progress.Target; }
    void CheckEnd();
    void ShowEndPopup();

    void Earn(int value, const Node* from);
    void EarnAtOnce(int value);
    struct Bill
    {
        int dish = 0;         // that is being priced
        std::set<int> paid{}; // parts of it; each costs once
    };
    int PriceOf(int id, Bill& bill, int deep) const;

    struct Choice
    {
        ZQ_DeviceTool* slot = nullptr;
        const CF5* recipe = nullptr;
    };
    Choice FindRecipe(int foodId, int fromDeviceId, const ZQ_DeviceTool* tapped) const;
    ZQ_DeviceTool* OnDoRecipe(int foodId, int fromDeviceId, const ZQ_DeviceTool* tapped);
    ZQ_DeviceTool* OnDoFoodMerge(int foodId);

    std::shared_ptr<ZQ_FightConfig> m_config;
    CF2_1 m_LevelCfg;
    LevelType m_LevelType{};
    std::vector<std::unique_ptr<ZQ_Device>> m_DeviceList; // in the order in which they move
    std::map<int, int> m_Foods;                           // their levels
    std::vector<Item> m_ItemUsingList;

    int _Cook2TimeSeconds = 0;
    Progress m_progress;
    Prices m_prices;

    Guests m_guests;
    CustomerQueue m_queue;
    CustomerQueue::Room m_CustomerListInFight;

    // In seconds: since the level began or went on, since its time is up, and until the player is asked whether to go on.
    float m_DelayRetryTick = 0, m_CurrentModeWaitingSeconds = 0, m_RetryDelay = 0;
    bool m_ShowEndPopup = false; // he is being asked
};
