/*
 * Keeps the list of active boosters and, beside it, a queue of what is still to be paid for them.
 * A booster first enters the active list, and only if that succeeds is its cost queued as an
 * action. PayForUsingItems runs the queued actions and reports the boosters. InitUsingItemList
 * leaves that call to its caller, while adding a list of boosters during the run makes it at once.
 * Lookups compare counted forms, so each form finds the active entry of its kind.
 */
#include "level/engine/items/RunBoosters.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "level/engine/analytics/LevelEvents.h"
#include "level/engine/items/ZQ_FightUserData.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserItems.h"

using Item = Enum_CD0_GConfig_data;
using DailyTask = Enum_DailyTaskConfig_TaskType;

namespace
{
void OnUseItemStatistics(Item item)
{
    constexpr std::pair<Item, DailyTask> Tasks[] = {{Item::UltraCooker, DailyTask::UltraCookerUses},
                                                    {Item::InstantCook, DailyTask::InstantCookUses},
                                                    {Item::AutoServing, DailyTask::AutoServingUses}};
    // Boosters without a daily task pass through the loop unchanged, but still count in the
    // statistics below.
    for (const auto& [counted, task] : Tasks)
        if (counted == item) PlayerHooks::countForTask(task, 1);
    LevelEvents::OnCheckItemUseStatistics();
}

void TakeFromStock(Item item)
{
    // Unlimited and timed forms have no stock to reduce, so they leave here without being counted
    // either.
    if (!UserItems::IsBaseItem(item)) return;
    TheItems().AddItemCount(item, -1);
    OnUseItemStatistics(item);
}
} // namespace

// ---- joining

// The timed ones that the player holds join a blue level, and those that ads have brought join this very one. The latter
// are gone once it is visible, also if their kind was there already.
void RunBoosters::InitUsingItemList(const std::vector<Item>& picked, LevelType type)
{
    // The picked ones go first and so take precedence: AddTimed skips a kind that is already
    // active. A held timed booster skipped this way keeps its time, because the action that sets
    // it to 0 is never queued.
    for (const Item item : picked) AddUsingItem(item);

    if (TheLevel().IsBlueLevel())
        for (const Item held : TheItems().GetItemBufList())
            AddTimed(held, GetItemBufSeconds(held), [held] { TheItems().SetItemBuff(held, 0); });

    const ZQ_FightManager::Level at = TheLevel().CurrentLevel();
    const ZQ_FightUserData& ads = ZQ_FightUserData::Instance();
    // The empty action means there is nothing to take from the player. The booster is queued all
    // the same, so that it appears in the payment's report.
    for (const Item won : ads.GetUserFightLevelBufItems(type, at.worldId, at.kitchenId, at.level))
        AddTimed(won, ZQ_FightUserData::AdBufSeconds, {});
}

std::vector<Item> RunBoosters::AddUsingItem(const std::vector<Item>& picked)
{
    for (const Item item : picked) AddUsingItem(item);
    // Pays for everything in the queue, so the result also contains boosters that joined earlier
    // and were still unpaid.
    const std::vector<Item> added = PayForUsingItems();
    for (const Item item : added)
        if (!UserItems::IsBaseItem(item))
            LevelEvents::OnCheckItemUseStatistics(); // the others are counted with their cost
    return added;
}

bool RunBoosters::AddUsingItem(Item picked)
{
    const Item item = CheapestForm(picked);
    if (!Join(item)) return false;
    // The action runs after this function has returned, so it captures the item by value. It holds
    // the form that has really joined, which may be the unlimited one instead of the one picked.
    m_unpaid.push_back({item, [item] { TakeFromStock(item); }});
    return true;
}

// False if its kind is active already. Only a timed form gives way to another.
bool RunBoosters::Join(Item item)
{
    // GetUsingItem returns `item` itself both when its kind isn't active and when this very form
    // is. AddItemToList tells the two apart and refuses the second.
    const Item active = GetUsingItem(item);
    const bool hasOtherForm = active != item, runsBesideIt = GetRealItem(item) == Item::DoubleProfit;
    // The entry is certain to be found, since another form can only have come from the list. It is
    // overwritten in place, and its seconds fall to 0: a counted booster picked over a timed one
    // lasts for the whole level.
    if (hasOtherForm && UserItems::IsBufItem(active))
    {
        *std::ranges::find(m_ItemUsingList, active, &ZQ_FightUsingItemData::item) = {.item = item};
        return true;
    }
    // A counted form already active keeps out the unlimited one, and the reverse. Only with
    // DoubleProfit can both be in the list.
    if (hasOtherForm && !runsBesideIt) return false;
    return AddItemToList(item, 0);
}

void RunBoosters::AddTimed(Item item, int seconds, Action<> pay)
{
    // Stricter than Join: any active form of the kind keeps the timed one out.
    if (!IsUsingItem(item) && AddItemToList(item, seconds)) m_unpaid.push_back({item, std::move(pay)});
}

bool RunBoosters::AddItemToList(Item item, int seconds)
{
    constexpr int ShortestGiven = 10;
    // Compares the exact form, not the kind, or the two forms of DoubleProfit couldn't stand side
    // by side.
    if (std::ranges::count(m_ItemUsingList, item, &ZQ_FightUsingItemData::item)) return false;
    // Join passes 0, which for a timed form is replaced by the time the player holds. The 30
    // seconds from an ad stay as they are, and so does the 0 of the other forms.
    if (seconds < ShortestGiven && UserItems::IsBufItem(item)) seconds = GetItemBufSeconds(item);
    m_ItemUsingList.push_back({item, static_cast<float>(seconds)});
    return true;
}

std::vector<Item> RunBoosters::PayForUsingItems()
{
    std::vector<Item> paid;
    // The queue is emptied before the first action runs, so a later call can't charge for the same
    // booster again.
    for (const Joined& booster : std::exchange(m_unpaid, {}))
    {
        booster.pay();
        paid.push_back(booster.item);
    }
    LevelEvents::ReportBoosters(paid);
    return paid;
}

void RunBoosters::RemoveUsingItemBuf(Item item)
{
    if (!UserItems::IsBufItem(item)) return;
    // Removes this exact form; another form of the same kind stays active.
    std::erase_if(m_ItemUsingList, [item](const ZQ_FightUsingItemData& entry) { return entry.item == item; });
}

// ---- queries

Item RunBoosters::GetRealItem(Item item) { return UserItems::GetRealItemEnum(item); }
int RunBoosters::GetItemBufSeconds(Item item) { return TheItems().GetItemBufSeconds(item); }

Item RunBoosters::CheapestForm(Item picked)
{
    const bool isFree = UserItems::IsBaseItem(picked) && TheItems().HaveItemUnlimited(picked);
    return isFree ? UserItems::GetItemUnlimited(picked) : picked;
}

const ZQ_FightUsingItemData* RunBoosters::FindUsingItem(Item item) const
{
    // The result points into the list, so adding or removing a booster may invalidate it. If two
    // forms of a kind are active, the one that joined first is found.
    for (const ZQ_FightUsingItemData& entry : m_ItemUsingList)
        if (GetRealItem(entry.item) == GetRealItem(item)) return &entry;
    return nullptr;
}

Item RunBoosters::GetUsingItem(Item item) const
{
    const ZQ_FightUsingItemData* entry = FindUsingItem(item);
    return entry ? entry->item : item;
}

float RunBoosters::GetUsingItemBufSeconds(Item item) const
{
    const ZQ_FightUsingItemData* entry = FindUsingItem(item);
    // 0 can mean either that the kind isn't active or that it lasts for the whole level;
    // IsUsingItem tells which.
    return entry ? entry->bufSeconds : 0;
}

bool RunBoosters::IsSelectUsingItem(Item item) const
{
    // Also true for a booster that isn't in use: GetUsingItem then returns `item` itself, which
    // passes unless it is a timed form.
    return UserItems::IsBaseItem(GetRealItem(item)) && !UserItems::IsBufItem(GetUsingItem(item));
}
