#pragma once

#include "engine/base/Action.h"
#include "level/engine/cooking/CookingViews.h"
#include "level/engine/tables/CF4.h"
#include "level/engine/tables/CF5.h"

class ZQ_DeviceTool;

// How a food shows itself anew.
struct FoodLook
{
    bool popsIn = false;
    int count = 1;
    bool isNew = false; // also if there is a view already
};

// Something to eat on a slot: raw, in the pan, done, or burnt. Several of the same on each other are one food, and its view
// counts them. Who has served it, thrown it away or used it up says so here; the slot lets go of it on its next turn.
class ZQ_Food final : public Object
{
public:
    ZQ_Food(int id, int deviceId);

    int Id() const { return m_id; }
    bool IsKnown() const { return m_Cfg; }      // to the kitchen's tables
    int DeviceId() const { return m_deviceId; } // where it was made or put
    ZQ_DeviceTool* Slot() const;
    template <class View = FoodView>
    View* FoodObject() const
    {
        return static_cast<View*>(m_FoodObject.Get());
    }
    void PutOn(ZQ_DeviceTool& slot);

    bool CanServe() const { return m_Cfg && !IsGone() && (m_Cfg->s == 1 || m_Cfg->ServeFoodId > 0); }
    bool CanDiscard() const { return m_Cfg && !IsGone() && m_Cfg->t == 1; }
    bool CanCooking2() const { return m_Cfg && m_Cfg->d > 0; }
    int ServeFoodId() const { return m_Cfg ? m_Cfg->ServeFoodId : 0; }
    int GetMaxSize() const; // how many may lie on each other

    // ---- over the fire; times in milliseconds

    void SetRecipe(const CF5& recipe);
    int Cooking1Time() const { return m_Recipe ? m_Recipe->ts1 : 0; }
    float Cooking1Progress() const; // in percent
    float Cooking2Progress() const; // on its way to being burnt
    void StartAgain() { m_CookingTime = 0; }

    void OnUpdate(float seconds);
    struct Celebration
    {
        bool pop = false, stars = false;
    };
    void FoodCooked(Celebration how);
    void FoodOverCooked();
    void Restore(); // as it was before it burnt
    void ChangeFood(int id, int foodCount = 1);

    // A booster keeps it from burning.
    bool IsSafe() const { return m_SuperCookFlag; }
    void KeepSafe() { m_SuperCookFlag = true; }

    // For lessons, which don't want to wait.
    void SpeedUp(float factor) { m_GuideSpeedup = factor; }
    void SetCooking2ProgressGuideCookout(); // burns two seconds from now

    // ---- gone; of a stack only one is

    void TriggerDestory(Action<> completed = {}); // used up; `completed` comes when it has left its slot
    void TriggerServe();
    bool TriggerDiscard(); // false when it may not be thrown away
    bool IsGone() const { return m_IsDestoryFlag || m_IsServeFlag || m_IsDiscardFlag; }
    bool GuideDestory = false; // stays on its slot all the same, while the player is asked about it
    void OnDestory();          // from its slot

    // ---- taps

    // Happens at the next tap on it, once; with `all`, on any slot of its device.
    void SetTouchActionOnce(Action<> action, bool all);
    void OnTouchAction();

    // ---- how it looks

    void OnUpdateMonoFood(FoodLook look = {});

private:
    void Become(int id);
    void SendTo(const CF5& recipe);
    bool TakeOneFromStack();
    void MakeView();
    void OnPlayEffect() const;

    int m_id, m_deviceId;
    const CF4* m_Cfg;
    Ref<ZQ_DeviceTool> m_DeviceTool;
    Ref<FoodView> m_FoodObject;

    const CF5* m_Recipe = nullptr;
    float m_CookingTime = 0; // of this stage: cooking, and then burning
    int m_RestoreId = 0;     // what it was before it burnt
    bool m_SuperCookFlag = false;
    float m_GuideSpeedup = 1;

    bool m_IsDestoryFlag = false, m_IsServeFlag = false, m_IsDiscardFlag = false;
    bool m_TriggerPlayParticalEffect = false; // stars, as soon as there is a view
    Action<> m_OnTriggerDestoryCompleted, m_TouchOnceAction;
};
