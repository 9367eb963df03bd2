// The boosters of a run: how they join it, what they cost, and which are active.

#include "level/engine/analytics/LevelEvents.h"
#include "level/engine/items/ZQ_FightUserData.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"

using Item = Enum_CD0_GConfig_data;
using DailyTask = Enum_DailyTaskConfig_TaskType;

// ---- at the start

void ZQ_FightDataManager::InitUsingItemList(const std::vector<Item>& itemList)
{
    m_ItemUsingList.clear();
    for (const Item item : itemList) AddItemToList(item, 0);
    // Counted from the list and not from itemList, because AddItemToList drops duplicates. The
    // picked entries come first, so this number marks the ones that PayForUsingItems looks at.
    m_pickedCount = m_ItemUsingList.size();

    if (TheLevel().IsBlueLevel())
        for (const Item buff : GUserData::Instance().GetItemBufList())
            if (!IsUsingItem(buff)) AddItemToList(buff, 0);
    const auto [world, kitchen, level, star] = TheLevel().CurrentLevel();
    for (const Item buff : ZQ_FightUserData::Instance().GetUserFightLevelBufItems(m_LevelType, world, kitchen, level))
        if (!IsUsingItem(buff)) AddItemToList(buff, ZQ_FightUserData::AdBufSeconds);
}

void ZQ_FightDataManager::PayForUsingItems()
{
    // Relies on the picked entries still being the first ones in the list. The buffs added behind
    // them are not charged.
    for (const ZQ_FightUsingItemData& picked : m_ItemUsingList | std::views::take(m_pickedCount))
    {
        if (!GUserData::IsBaseItem(picked.item)) continue;
        GUserData::Instance().AddItemCount(picked.item, -1);
        OnUseItemStatistics(picked.item);
    }
    const auto [world, kitchen, level, star] = TheLevel().CurrentLevel();
    // The level's buffs are used up here and not in InitUsingItemList, so setting up a run does
    // not spend them yet.
    ZQ_FightUserData::Instance().ClearUserFightLevelBufItems(m_LevelType, world, kitchen, level);

    std::vector<Item> all;
    for (const ZQ_FightUsingItemData& entry : m_ItemUsingList) all.push_back(entry.item);
    LevelEvents::ReportBoosters(all);
}

bool ZQ_FightDataManager::AddItemToList(Item item, int seconds)
{
    constexpr int ShortestGiven = 10;
    // Compares the exact item, so two forms of one booster count as different here.
    if (std::ranges::count(m_ItemUsingList, item, &ZQ_FightUsingItemData::item)) return false;
    // Callers pass 0 to get a buff's usual time; a value of 10 or more is kept. For an item that
    // is not a buff the 0 stays.
    if (seconds < ShortestGiven && GUserData::IsBufItem(item)) seconds = GetItemBufSeconds(item);
    m_ItemUsingList.push_back({item, static_cast<float>(seconds)});
    return true;
}

// ---- during the run

std::vector<Item> ZQ_FightDataManager::AddUsingItem(const std::vector<Item>& itemList)
{
    std::vector<Item> added;
    for (const Item item : itemList)
    {
        if (!AddUsingItem(item)) continue;
        added.push_back(item);
        OnUseItemStatistics(item);
    }
    LevelEvents::ReportBoosters(added);
    return added;
}

bool ZQ_FightDataManager::AddUsingItem(Item item)
{
    const Item active = GetUsingItem(item);
    // A running buff form gives way to the new item, which takes over its place in the list but
    // not its remaining time. If the other form is no buff, it blocks the new item; the same item
    // twice is refused by AddItemToList.
    if (active != item && GUserData::IsBufItem(active))
        *std::ranges::find(m_ItemUsingList, active, &ZQ_FightUsingItemData::item) = {.item = item};
    else if (active != item && GetRealItem(item) != Item::DoubleProfit) // whose two forms may run side by side
        return false;
    else if (!AddItemToList(item, 0))
        return false;
    // Charged only after the item has joined, so a refused one costs nothing.
    if (GUserData::IsBaseItem(item)) GUserData::Instance().AddItemCount(item, -1);
    return true;
}

void ZQ_FightDataManager::RemoveUsingItemBuf(Item item)
{
    if (!GUserData::IsBufItem(item)) return;
    std::erase_if(m_ItemUsingList, [item](const ZQ_FightUsingItemData& entry) { return entry.item == item; });
}

void ZQ_FightDataManager::OnUseItemStatistics(Item item)
{
    constexpr std::pair<Item, DailyTask> Tasks[] = {{Item::UltraCooker, DailyTask::UltraCookerUses},
                                                    {Item::InstantCook, DailyTask::InstantCookUses},
                                                    {Item::AutoServing, DailyTask::AutoServingUses}};
    for (const auto& [counted, task] : Tasks)
        if (counted == item) PlayerHooks::countForTask(task, 1);
    LevelEvents::OnCheckItemUseStatistics();
}

// ---- queries

Item ZQ_FightDataManager::GetRealItem(Item item) { return GUserData::GetRealItemEnum(item); }
int ZQ_FightDataManager::GetItemBufSeconds(Item item) { return GUserData::Instance().GetItemBufSeconds(item); }

const ZQ_FightUsingItemData* ZQ_FightDataManager::FindUsingItem(Item item) const
{
    // Both sides are reduced to the real item, so either form finds the other. If two forms run,
    // the earlier in the list is returned. The pointer holds only until the list changes.
    for (const ZQ_FightUsingItemData& entry : m_ItemUsingList)
        if (GetRealItem(entry.item) == GetRealItem(item)) return &entry;
    return nullptr;
}

Item ZQ_FightDataManager::GetUsingItem(Item item) const
{
    const ZQ_FightUsingItemData* entry = FindUsingItem(item);
    // Falls back on `item` itself, so an equal result does not prove that it is active;
    // AddUsingItem needs this to get as far as AddItemToList.
    return entry ? entry->item : item;
}

float ZQ_FightDataManager::GetUsingItemBufSeconds(Item item) const
{
    const ZQ_FightUsingItemData* entry = FindUsingItem(item);
    return entry ? entry->bufSeconds : 0;
}

bool ZQ_FightDataManager::IsSelectUsingItem(Item item) const
{
    // With no form in use, GetUsingItem returns `item` itself and the second test is made on that;
    // a buff form found in use gives false.
    return GUserData::IsBaseItem(GetRealItem(item)) && !GUserData::IsBufItem(GetUsingItem(item));
}
