#pragma once

#include "engine/base/Action.h"
#include "level/engine/cooking/CookingViews.h"
#include "level/engine/tables/CF4.h"
#include "level/engine/tables/CF5.h"

// A food's level in a run.
struct ZQ_FoodCfg
{
    int Id = 0, Lv = 0;
};

// How a food's view is built.
struct FoodLook
{
    bool popsIn = false;
    int count = 1;
    bool refresh = false; // also rebuilds a view that already shows this food
};

// A food on a slot: raw, cooking, done or burnt. A stack is one food whose view holds the count. Serving, discarding and
// using it up only set a flag; the slot drops the food in its next update.
class ZQ_Food final : public Object
{
public:
    ZQ_Food(int id, int deviceId);

    int Id() const { return m_id; }
    int Lv() const;                             // in this run, at least 1
    const CF4* Cfg() const { return m_Cfg; }    // null when the kitchen has no such food
    int DeviceId() const { return m_deviceId; } // where it was made or stored
    ZQ_DeviceTool* Slot() const;
    template <class View = FoodView>
    View* FoodObject() const
    {
        return static_cast<View*>(m_FoodObject.Get());
    }
    void PutOn(ZQ_DeviceTool& slot);

    bool CanServe() const { return m_Cfg && !IsGone() && (m_Cfg->isDish == 1 || m_Cfg->ServeFoodId > 0); }
    bool CanDiscard() const { return m_Cfg && !IsGone() && m_Cfg->isDiscardable == 1; }
    bool CanCooking2() const { return m_Cfg && m_Cfg->burnsTo > 0; } // it can burn
    int ServeFoodId() const { return m_Cfg ? m_Cfg->ServeFoodId : 0; }
    int GetMaxSize() const; // of a stack

    // ---- cooking and burning; times in milliseconds, progress in percent

    void SetRecipe(const CF5& recipe);
    bool HasRecipe() const { return m_Recipe; } // a script cooks without one
    int Cooking1Time() const { return m_Recipe ? m_Recipe->milliseconds : m_Visual_CookMileseconds; }
    float CookingTime() const { return m_CookingTime; } // how long the current stage has run
    float Cooking1Progress() const;
    float Cooking2Progress() const; // of burning
    bool IsCooking2Completed() const { return Cooking2Progress() >= 100; }
    void RestartTimer() { m_CookingTime = 0; }

    void OnUpdate(float seconds);
    struct DoneEffects
    {
        bool pop = false, stars = false;
    };
    void FoodCooked(DoneEffects effects);
    void FoodOverCooked();
    void ResetCookingDurationProgress(); // undoes FoodOverCooked, and refills the shelf time
    void ChangeFood(int id, int foodCount = 1);

    // A booster holds its burn timer at 0.
    bool SuperCookFlag() const { return m_SuperCookFlag; }
    void SetSuperCookFlag() { m_SuperCookFlag = true; }

    // For tutorials.
    void SetGuideSpeedup(float factor) { m_GuideSpeedup = factor; }
    void SetCooking2ProgressGuideCookout(); // it burns in two seconds

    // ---- removal; serving and using up take only one unit from a stack

    void TriggerDestory(Action<> completed = {}); // used up; `completed` runs when it has left its slot
    void TriggerServe();
    bool TriggerDiscard(); // false when it may not be thrown away
    bool IsGone() const { return m_IsDestoryFlag || m_IsServeFlag || m_IsDiscardFlag; }
    bool GuideDestory = false; // keeps a removed food on its slot while a tutorial or a popup points at it
    void OnDestory();          // called by the slot that drops it

    // ---- taps

    // Runs once, at the next tap on it; with `all`, at the next tap on any slot of its device.
    void SetTouchActionOnce(Action<> action, bool all);
    void OnTouchAction();

    // ---- view

    void OnUpdateMonoFood(FoodLook look = {}); // builds the view when it is missing or shows another food
    void OnRefreshFoodObject(FoodLook look = {});

    // ---- for scripts (../scripted/ScriptedSlots.cpp)

    void SetCookingTime(int milliseconds); // in place of a recipe
    bool CheckDuration();                  // starts its shelf time; false when CF9 gives it none
    void SpendShelfTime(float seconds) { m_DurationSeconds -= seconds; }
    float ShelfTimeLeft() const;                        // in percent
    int WitherId() const { return m_DurationWitherId; } // below 1: it vanishes

    int GetUserData(int key) const; // 0 for an unknown key
    void SetUserData(int key, int value) { m_UserData[key] = value; }
    void UpdateSubfood(int foodId, int subFoodId); // becomes `foodId`, and shows the side dish with the parts it had
    void Visual_MinusCount(int count);             // a stack that isn't larger is used up
    void Visual_ChangeFood(int id, int foodCount); // without the pop-in, and with its sound
    void Visual_PlaySound() const;
    bool Visual_ItemEffect = false; // a booster has cooked it: stars play at the next Visual_ChangeFood

private:
    void SetId(int id);
    void SendTo(const CF5& recipe);
    bool TakeFromStack(int count); // false when nothing would be left
    void RefillShelfTime() { m_DurationSeconds = static_cast<float>(m_DurationMaxMicroseconds) / 1000; }
    void CreateView();
    void OnPlayEffect() const;

    int m_id, m_deviceId;
    const CF4* m_Cfg;
    Ref<ZQ_DeviceTool> m_DeviceTool;
    Ref<FoodView> m_FoodObject;

    const CF5* m_Recipe = nullptr;
    float m_CookingTime = 0; // of the current stage: cooking, then burning
    int m_RestoreId = 0;     // its id before it burnt
    bool m_SuperCookFlag = false;
    float m_GuideSpeedup = 1;

    int m_Visual_CookMileseconds = 0;
    int m_DurationMaxMicroseconds = 0; // the shelf time; in milliseconds, despite the name
    int m_DurationWitherId = 0;
    float m_DurationSeconds = 0; // left
    std::map<int, int> m_UserData;

    bool m_IsDestoryFlag = false, m_IsServeFlag = false, m_IsDiscardFlag = false;
    bool m_TriggerPlayParticalEffect = false; // stars play at the next build of the view
    Action<> m_OnTriggerDestoryCompleted, m_TouchOnceAction;
};
