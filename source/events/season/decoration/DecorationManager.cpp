/*
 * Decides which decoration tasks a season's map offers and records what was done at each spot. The
 * tasks come from the config table, the records from a key-value store with two entries for a
 * spot: the chosen decoration and whether it was cleaned. Offers, prerequisites and the visibility
 * of figures and effects all go through IsDone, which reads those records. Every change to them
 * ends in a save for the cloud.
 */
#include "events/season/decoration/DecorationManager.h"

#include "config/AddressableAssetManager.h"
#include "player/PlayerHooks.h"

namespace
{
// A spot's two values in the store. Their names are part of the file's format.
enum class Enum_DecoRecordItem_data { SelectedDecorationId = 200001, AlreadyCleaned = 200002 };

// A key looks like "Season_VelkoFair_12_" plus the label of the value. The season comes first so
// that ClearDecorationData can delete by that prefix, and a changed label would cut off the
// records already stored.
std::string KeyOf(const std::string& season, int spot, Enum_DecoRecordItem_data item)
{
    const bool isId = item == Enum_DecoRecordItem_data::SelectedDecorationId;
    return season + "_" + std::to_string(spot) + "_" + (isId ? "选中的装饰品id" : "是否已经清理过");
}
} // namespace

// ---- the tasks

std::span<const DecorationConfig> DecorationManager::DecorationConfigs() const
{
    // A table that couldn't be had is asked for again on the next call, and until then the list is
    // empty. Once held, it keeps alive the rows that the returned pointers refer to.
    if (!m_table) m_table = AddressableAssetManager::Instance().GetAssets<DecorationConfig>();
    return m_table ? std::span<const DecorationConfig>(m_table->data) : std::span<const DecorationConfig>();
}

bool DecorationManager::ActivitySceneCanBeDecorated(const std::string& activityName) const
{
    return std::ranges::count(DecorationConfigs(), activityName, &DecorationConfig::activityName) > 0;
}

int DecorationManager::GetDecorationTypeIDByName(const std::string& typeName, const std::string& activityName) const
{
    for (const DecorationConfig& task : DecorationConfigs())
        if (!typeName.empty() && task.decorateType == typeName && task.activityName == activityName)
            return task.decorateTypeID;
    return 0;
}

const DecorationConfig* DecorationManager::GetDecorationConfigById(int decorationID) const
{
    const auto found = std::ranges::find(DecorationConfigs(), decorationID, &DecorationConfig::id);
    // 0 stands for no task, as in a ref_decorationId that was left out, so it finds nothing even
    // if a row had that id.
    return decorationID == 0 || found == DecorationConfigs().end() ? nullptr : &*found;
}

bool DecorationManager::HasDefaultDecoration(int decorationTypeID) const
{
    // Spot 12 has to be cleaned if there is a task 1200.
    return GetDecorationConfigById(DecorationConfig::CleaningTaskOf(decorationTypeID)) != nullptr;
}

DecorationManager::Tasks DecorationManager::GetCurrentAvailableDecorations(const std::string& activityName)
{
    Tasks tasks;
    // A choice is offered only once its spot is clean, and then all choices of that spot are, each
    // as a task of its own. Taking one makes the others done as well.
    for (const DecorationConfig& task : DecorationConfigs())
        if (task.activityName == activityName && !IsDone(task) && IsPrerequisiteMet(task) &&
            (task.IsDefault() || GetDecorationRecord(activityName, task.decorateTypeID).cleaned))
            tasks.push_back(&task);
    // Both steps are stable, so priority decides first, then cleaning goes before choosing, then
    // the order of the table. A cleaning of priority 2 comes after a choice of priority 1 but
    // before one of priority 2.
    std::ranges::stable_partition(tasks, &DecorationConfig::IsDefault);
    std::ranges::stable_sort(tasks, {}, &DecorationConfig::priority);
    tasks.resize(std::min(tasks.size(), MostTasksOnOffer));
    return tasks;
}

bool DecorationManager::IsDone(const DecorationConfig& task)
{
    const DecoData spot = GetDecorationRecord(task.activityName, task.decorateTypeID);
    // For a choice any decoration at the spot will do, not just this one: with 1202 standing
    // there, 1201 is done too.
    return task.IsDefault() ? spot.cleaned : spot.decorationID != 0;
}

bool DecorationManager::IsPrerequisiteMet(const DecorationConfig& task)
{
    const DecorationConfig* first = GetDecorationConfigById(task.ref_decorationId);
    // A task without a prerequisite, or with one that isn't in the table, is free to start.
    return !first || IsDone(*first);
}

// ---- what was done

DecoData DecorationManager::GetDecorationRecord(const std::string& activityName, int decorationTypeID)
{
    using enum Enum_DecoRecordItem_data;
    ZQKVDataBase& store = GetDataBase();
    // A spot without a cleaning task counts as clean from the start, or its choices would never be
    // offered.
    return {.decorationID = store.ReadInt(KeyOf(activityName, decorationTypeID, SelectedDecorationId)),
            .cleaned = !HasDefaultDecoration(decorationTypeID) ||
                       store.ReadBool(KeyOf(activityName, decorationTypeID, AlreadyCleaned))};
}

std::map<int, DecoData> DecorationManager::GetKitchenDecorationRecords(const std::string& activityName)
{
    std::map<int, DecoData> spots;
    for (const DecorationConfig& task : DecorationConfigs())
        if (task.activityName == activityName)
            spots[task.decorateTypeID] = GetDecorationRecord(activityName, task.decorateTypeID);
    return spots;
}

void DecorationManager::CleanDecoration(const std::string& activityName, int decorationTypeID)
{
    GetDataBase().WriteBool(KeyOf(activityName, decorationTypeID, Enum_DecoRecordItem_data::AlreadyCleaned), true);
    PlayerHooks::saveForCloud();
}

void DecorationManager::UpdateDecorationRecord(const std::string& activityName, int decorationTypeID, int decorationID)
{
    GetDataBase().WriteInt(KeyOf(activityName, decorationTypeID, Enum_DecoRecordItem_data::SelectedDecorationId),
                           decorationID);
    // A decorated spot is always a clean one. This call comes last because it also saves, and the
    // save has to include the id written above.
    CleanDecoration(activityName, decorationTypeID);
}

bool DecorationManager::Complete(const DecorationConfig& task)
{
    // A choice made once isn't replaced here; UpdateDecorationRecord is the one that overwrites
    // it. Cost and prerequisite aren't checked, so that is up to the caller.
    if (IsDone(task)) return false;
    if (task.IsDefault())
        CleanDecoration(task.activityName, task.decorateTypeID);
    else
        UpdateDecorationRecord(task.activityName, task.decorateTypeID, task.id);
    return true;
}

void DecorationManager::ClearDecorationData(const std::string& activityName)
{
    // The underscore ends the season's name in the key, so clearing "Season_A" leaves "Season_AB"
    // alone.
    GetDataBase().DeleteAll(activityName + "_");
    PlayerHooks::saveForCloud();
}

// ---- figures and effects

bool DecorationManager::IsShown(const std::string& activityName, const std::string& name,
                                std::string DecorationConfig::* names)
{
    // The first task in table order whose cell contains the name decides. The column is passed as
    // a member pointer, so figures and effects share this search.
    for (const DecorationConfig& task : DecorationConfigs())
        if (task.activityName == activityName && (task.*names).find(name) != std::string::npos) return IsDone(task);
    return true;
}

bool DecorationManager::CanShowMapRoleItem(const std::string& activityName, const std::string& roleName)
{
    return IsShown(activityName, roleName, &DecorationConfig::ref_role);
}

bool DecorationManager::CanShowParticleItem(const std::string& activityName, const std::string& particleName)
{
    return IsShown(activityName, particleName, &DecorationConfig::ref_particle);
}
