/*
 * Plays a kitchen level like a person: NextTap picks the tool to tap next, at the pace and with
 * the mistakes of a given skill. It collects the foods that waiting guests have ordered, and
 * Decide goes by priority: serve, rescue food from burning, work on an order, cook ahead. The plan
 * functions call each other from a dish down to its ingredients and return one tap, or a portion
 * that is there already. They share m_run, m_orderedFoods and m_reserved, which NextTap and Decide
 * set up before planning.
 */
#include "Cook.h"

#include "engine/base/Random.h"
#include "engine/time/Clock.h"

namespace
{
// Some parts only have a price, such as the plate of a dish: that dish is cooked all the same.
bool IsMerged(const ZQ_FightDataManager& run, const CF4& food)
{
    return !food.MergeFoodList.empty() && !std::ranges::count(run.Config().m_CF5_Craft.data, food.id, &CF5::result);
}

std::set<int> PartsOf(const ZQ_FightDataManager& run, const CF4& food)
{
    // A plain food is its own single part. Sets suit the callers, as std::ranges::includes needs
    // both sides sorted.
    if (!IsMerged(run, food)) return {food.id};
    return {food.MergeFoodList.begin(), food.MergeFoodList.end()};
}
} // namespace

Cook::Tap Cook::NextTap(const ZQ_FightDataManager& run)
{
    if (Clock::GameNow() < m_readyAt) return {};
    m_run = &run;
    std::vector<const ZQ_Customer*> guests;
    for (const auto& guest : run.CustomerListInFight())
        if (guest->IsWaitingOrder() && guest->Order()) guests.push_back(guest.get());
    // Least patience first. The list of ordered foods keeps this sequence, so it also decides
    // which order gets a portion.
    std::ranges::sort(guests, {}, &ZQ_Customer::Patience);
    m_orderedFoods.clear();
    for (const ZQ_Customer* guest : guests)
        std::ranges::copy(guest->Order()->GetServeFoodList(), std::back_inserter(m_orderedFoods));

    const Tap tap = Decide();
    // The wait starts after a real tap, so a cook with nothing to do may look again at the next
    // call.
    if (!tap.slot) return {};
    m_readyAt = Clock::GameNow() + m_skill.secondsPerTap;
    return m_skill.mistakes > 0 ? OrWrongOne(tap) : tap;
}

Cook::Tap Cook::OrWrongOne(Tap right)
{
    constexpr float LookElsewhere = 2;
    // Two separate draws: with mistakes at 0.1, one tap in ten is followed by 2 more seconds of
    // waiting, and one in ten goes to a random tool, whether or not it was also delayed.
    if (Random::Float() < m_skill.mistakes) m_readyAt += LookElsewhere;
    if (Random::Float() >= m_skill.mistakes) return right;
    const auto& device = *Random::rules.Item(m_run->Devices());
    const auto* slot = Random::rules.Item(device->Tools());
    return slot ? Tap{slot->get()} : right;
}

Cook::Tap Cook::DecideByScripts()
{
    using enum ScriptedPlanner::Foresight;
    // The planner is kept between calls and built anew when the run is another one.
    if (!m_scripted || !m_scripted->IsFor(*m_run)) m_scripted.emplace(*m_run);
    const auto [slot, discards] = m_scripted->Decide(m_orderedFoods, m_skill.cooksAhead ? CooksAhead : OnlyOrders);
    return discards ? Tap{slot, 2} : Tap{slot};
}

Cook::Tap Cook::Decide()
{
    if (m_run->Config().IsVisualConfigLoaded()) return DecideByScripts();
    if (const Slot ready = FindServableSlot()) return {ready};
    if (const Tap danger = SaveFromBurning(); danger.slot) return danger;
    // Reservations last for one decision. An order that has to wait keeps its portions, so the
    // next order for the same food does not count them again.
    m_reserved.clear();
    for (const int ordered : m_orderedFoods)
        if (const Slot next = PlanFor(ordered).tap) return {next};
    // Cooking ahead asks for each plated food as often as its device has slots. Portions already
    // there are reserved one by one, so with two of three plates full, the third request is the
    // one that leads to a tap.
    if (!m_skill.cooksAhead) return {};

    // Food on plates never burns, and will be ordered sooner or later.
    for (const CF5& recipe : m_run->Config().m_CF5_Craft.data)
        if (const ZQ_Device* plates = recipe.milliseconds < 1 ? m_run->GetDeviceById(recipe.device) : nullptr)
            for (std::size_t i = 0; i < plates->Tools().size(); i++)
                if (const Slot next = PlanFor(recipe.result).tap) return {next};
    return {};
}

ZQ_DeviceTool* Cook::FindServableSlot() const
{
    for (const int ordered : m_orderedFoods)
        for (const auto& device : m_run->Devices())
            for (const Slot slot : device->FindToolsHaveFood(ordered))
                if (slot->GetFood()->CanServe() && !m_run->GetCustomerListForServeFood(ordered).empty()) return slot;
    return nullptr;
}

// Moves endangered food to its next device. If that is full, discards it, where the level allows that.
Cook::Tap Cook::SaveFromBurning() const
{
    constexpr float LooksDangerous = 60;
    const bool mayThrowAway = !Forbids(m_run->LevelCfg().lc_Real, Enum_CF2_1_lc::Trash);
    for (const auto& device : m_run->Devices())
        for (const auto& slot : device->Tools())
        {
            // An empty slot has to be ruled out before the progress of its food is read. Food that
            // is already burnt is treated like food past the limit.
            const ZQ_Food* food = slot->GetFood();
            const bool isBurnt = slot->Status() == ZQ_DeviceTool_Status::Cooking2_Done;
            const bool isBurning = slot->Status() == ZQ_DeviceTool_Status::Cooking2;
            if (!food || (!isBurnt && !(isBurning && food->Cooking2Progress() > LooksDangerous))) continue;
            for (const CF5& recipe : m_run->Config().m_CF5_Craft.data)
                if (const ZQ_Device* next = recipe.food == food->Id() ? m_run->GetDeviceById(recipe.device) : nullptr)
                    if (next->CanStorageFood(recipe.result)) return {slot.get()};
            // Reached when no next device has room. The 2 marks a tap that discards.
            if (food->CanDiscard() && mayThrowAway) return {slot.get(), 2};
        }
    return {};
}

// ---- planning a dish

Cook::Plan Cook::PlanFor(int food)
{
    // A plan with food names a portion now reserved for the caller, one with a tap names the next
    // step towards it, and an empty one means waiting.
    if (const Slot there = Reserve(food)) return {.food = there};
    const CF4* row = m_run->Config().GetFoodCfgById(food);
    return IsMerged(*m_run, *row) ? PlanToppings(*row) : PlanCooking(food);
}

Cook::Plan Cook::PlanCooking(int food)
{
    for (const CF5& recipe : m_run->Config().m_CF5_Craft.data)
    {
        if (recipe.result != food) continue;
        if (recipe.device < 1) return PlanFor(recipe.food); // the tap that moves it also changes it
        const ZQ_Device* device = m_run->GetDeviceById(recipe.device);
        // A device level of 0 in the recipe fits a device of any level.
        if (!device || (recipe.deviceLevel != 0 && recipe.deviceLevel != device->Lv)) continue;
        const bool hasRoom = device->CanStorageFood(food);
        // An ingredient with a source needs no plan of its own. If a portion is already out,
        // reserving it makes this order wait, while a second order finds it taken and can start
        // another.
        if (const Slot source = SourceOf(recipe.food))
        {
            if (Reserve(recipe.food)) return {}; // it is being cooked
            return {.tap = hasRoom ? source : nullptr};
        }
        const Plan before = PlanFor(recipe.food);
        if (before.food && before.food->DeviceId() == recipe.device) return {}; // it is being cooked
        // With the ingredient ready but no room on the device, before.tap is null and the cook
        // waits.
        return {.tap = before.food && hasRoom ? before.food : before.tap};
    }
    return {};
}

Cook::Plan Cook::PlanToppings(const CF4& dish)
{
    const std::set<int> parts = PartsOf(*m_run, dish);
    Slot best = nullptr;
    std::set<int> has;
    for (const CF4& food : m_run->Config().m_CF4_Food.data)
    {
        const std::set<int> those = PartsOf(*m_run, food);
        if (food.id == dish.id || !std::ranges::includes(parts, those)) continue;
        // The most complete start wins: for parts 1, 2 and 3, a food of 1 and 2 beats one of 1
        // alone. On equal counts the food found earlier stays.
        if (those.size() <= has.size()) continue;
        for (const auto& device : m_run->Devices())
            for (const Slot slot : device->FindToolsHaveFood(food.id))
                if (!m_reserved.contains(slot)) best = slot, has = those;
    }
    if (!best)
    {
        const auto isCooked = [this](int part) { return !SourceOf(part); };
        const auto base = std::ranges::find_if(dish.MergeFoodList, isCooked); // what the rest is put on comes first
        return base == dish.MergeFoodList.end() ? Plan() : PlanFor(*base);
    }
    // Reserved even if no topping can be added now, so another order does not build on the same
    // portion.
    m_reserved.insert(best);
    for (const int part : parts)
        if (!has.contains(part) && IsToppingWanted(part, dish)) return {.tap = TapForTopping(part)};
    return {};
}

// Some toppings lie ready, and others are cooked first.
ZQ_DeviceTool* Cook::TapForTopping(int topping)
{
    if (const Slot source = SourceOf(topping)) return source;
    // PlanCooking yields food just for a recipe without a device, where tapping the ingredient
    // both changes and moves it.
    const Plan plan = PlanCooking(topping);
    return plan.food ? plan.food : plan.tap;
}

ZQ_DeviceTool* Cook::SourceOf(int food) const
{
    for (const auto& device : m_run->Devices())
        if (std::ranges::count(device->Cfg->CreateFoodList, food)) return device->Tools().front().get();
    return nullptr;
}

// The insertion fails for a slot taken before, so repeated calls hand out different portions until
// none is left and the result is null.
ZQ_DeviceTool* Cook::Reserve(int food)
{
    for (const auto& device : m_run->Devices())
        for (const Slot slot : device->FindToolsHaveFood(food))
            if (m_reserved.insert(slot).second) return slot;
    return nullptr;
}

// A topping lands on the first food that accepts it, whichever order that food was reserved for.
bool Cook::IsToppingWanted(int topping, const CF4& dish) const
{
    // Finds the accepting slot with the lowest order, and the food that the topping would turn it
    // into.
    const ZQ_DeviceTool* first = nullptr;
    int result = 0;
    for (const ZQ_FoodMergeCfg& merge : m_run->Config().GetFoodMergeCfgById(topping))
        for (const auto& device : m_run->Devices())
            for (const Slot slot : device->FindToolsHaveFood(merge.Id2))
                if (!first || slot->Order() < first->Order()) first = slot, result = merge.TargetId;
    if (!first) return false;
    // For a dish of 1, 2 and 3, a result of 1 and 3 fits. A result of 1, 3 and 4 is wanted only if
    // some order contains all of these parts.
    const std::set<int> parts = PartsOf(*m_run, *m_run->Config().GetFoodCfgById(result));
    if (std::ranges::includes(PartsOf(*m_run, dish), parts))
        return true; // no order names a dish that is still to be cooked
    return std::ranges::any_of(m_orderedFoods, [&](int ordered) {
        return std::ranges::includes(PartsOf(*m_run, *m_run->Config().GetFoodCfgById(ordered)), parts);
    });
}
