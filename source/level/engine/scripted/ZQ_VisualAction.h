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
    Enum_CF9_op Oper() const { return m_cfg->op; }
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

    // One for each kind; Enum_CF9_op names their parameters. Those that are const never wait.
    Outcome ZQ_VisualAction_501();       // cook on the current slot
    Outcome ZQ_VisualAction_502();       // cook on an idle slot of a device
    Outcome ZQ_VisualAction_503();       // use up the current slot's food
    Outcome ZQ_VisualAction_504() const; // take one unit off each slot
    Outcome ZQ_VisualAction_505() const; // empty a device
    Outcome ZQ_VisualAction_506() const; // use up the foods that have cooked longest
    Outcome ZQ_VisualAction_507() const; // turn the current slot's food into another
    Outcome ZQ_VisualAction_508() const; // turn the first slot's food into another, or add that
    Outcome ZQ_VisualAction_509() const; // add food to a device
    Outcome ZQ_VisualAction_510() const; // turn every such food into another
    Outcome ZQ_VisualAction_511() const; // set user data on one food
    Outcome ZQ_VisualAction_512() const; // turn one such food into another, with branches
    Outcome ZQ_VisualAction_513();       // as 501, into another food
    Outcome ZQ_VisualAction_520() const; // take units off the current slot's food
    Outcome ZQ_VisualAction_521() const; // take units off a device's foods, from the back
    Outcome ZQ_VisualAction_522() const; // the same from the front
    Outcome ZQ_VisualAction_523() const; // the same for one kind of food
    Outcome ZQ_VisualAction_550() const; // merge, or put a new food
    Outcome ZQ_VisualAction_551() const; // the same with side dishes and branches
    Outcome ZQ_VisualAction_552();       // turn one food into another and cook it
    Outcome ZQ_VisualAction_553();       // the same for several
    Outcome ZQ_VisualAction_554();       // as 552, or put a new food
    Outcome ZQ_VisualAction_561();       // cook on a device's first slot, whatever it holds
    Outcome ZQ_VisualAction_562();       // the same on the current slot
    Outcome ZQ_VisualAction_571();       // throw a food
    Outcome ZQ_VisualAction_572() const; // play a device's cooking animation
    Outcome ZQ_VisualAction_591() const; // make a device ready to serve
    Outcome ZQ_VisualAction_592() const; // make the current slot ready to serve
    Outcome ZQ_VisualAction_595() const; // point at a device

    ZQ_Device* Device() const; // the one that the row names
    bool HasFoodRow(int foodId) const;
    Outcome GoOn() const { return {.next = m_cfg->next}; }
    Outcome Succeed(int target) const { return {.next = target > 0 ? target : m_cfg->next}; }
    Outcome SucceedAndGoOn(int target) const;

    bool MergeOrPut() const; // false when no slot qualifies
    Outcome CookHere(const Cooking& cooking);
    Outcome ForceCook(ZQ_DeviceTool* slot, const Cooking& cooking);
    Outcome ReplaceAndCook(int mostSlots, const Outcome& success, int failure, int orPut = 0);
    Outcome WaitUntilCooked(ZQ_DeviceTool& slot, int result);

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
