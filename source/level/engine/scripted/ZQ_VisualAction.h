#pragma once

#include "level/engine/tables/CF9.h"

#include <memory>

class ZQ_Device;
class ZQ_DeviceTool;

// A row of a script while it is run. The actions, CF9 kinds 501 to 595, change foods and slots; those that cook, throw or
// clear a slot then wait. An unset parameter or a locked device skips the effect.
class ZQ_VisualAction
{
public:
    // Where the script goes from here. It ends when `next` is not set.
    struct Outcome
    {
        int branch = 0; // a chain that runs before `next`, and is cut off where it would wait
        int next = 0;
        bool waits = false;
    };

    ZQ_VisualAction(const CF9& row, ZQ_FightDataManager& run, ZQ_DeviceTool& slot)
        : m_cfg(&row), m_run(&run), m_slot(&slot)
    {
    }

    const CF9& Cfg() const { return *m_cfg; }
    std::optional<Outcome> DoAction();     // none when the row's kind is no action
    Outcome OnUpdateVisual(float seconds); // each frame while it waits

    // What a row of kind 550 or 551 would do now. There is no slot when it would fail.
    struct Merge
    {
        ZQ_DeviceTool* slot = nullptr;
        int result = 0;
        bool addsSide = false;
    };
    static Merge FindMerge(const CF9& row, const ZQ_FightDataManager& run);

private:
    // The parameters of a cooking action, wherever its kind keeps them.
    struct Cooking
    {
        int food = 0, milliseconds = 0, result = 0;
    };

    ZQ_Device* Device() const; // the one that p1 names
    bool HasFoodRow(int foodId) const;
    Outcome GoOn() const { return {.next = m_cfg->oa}; }
    Outcome Succeed(int target) const { return {.next = target > 0 ? target : m_cfg->oa}; }
    Outcome SucceedAndGoOn(int target) const;

    bool ChangeAtOnce() const;
    void ChangeDevice(ZQ_Device& device) const;
    Outcome AddFood() const;
    Outcome ReplaceOneFood() const;
    Outcome MergeOrPut() const;

    Outcome CookHere(const Cooking& cooking);
    Outcome CookOnIdleSlot();
    Outcome ForceCook(ZQ_DeviceTool* slot, const Cooking& cooking);
    Outcome ReplaceAndCook(int mostSlots, const Outcome& success, int failure, int orPut = 0);
    Outcome WaitUntilCooked(ZQ_DeviceTool& slot, int result);
    Outcome ClearSlot();
    Outcome Throw();

    const CF9* m_cfg;
    ZQ_FightDataManager* m_run;
    ZQ_DeviceTool* m_slot;

    // While it waits: for slots to finish cooking, or else for a callback.
    std::vector<ZQ_DeviceTool*> m_CookTools;
    int m_cookedFood = 0;
    std::shared_ptr<bool> m_IsCompleted; // shared with the callback, which may come after the script has ended
    std::optional<float> m_Timeout;      // seconds left
    Outcome m_afterwards;
};
