#pragma once

#include "events/season/decoration/DecorationConfig.h"
#include "framework/core/SingleTon.h"
#include "player/stores/PlayerStore.h"

#include <map>
#include <memory>
#include <span>
#include <string>
#include <vector>

template <class Row>
class TableAsset;

// What was done at one spot of a season's map.
struct DecoData
{
    int decorationID = 0; // the decoration that stands there; 0: none
    bool cleaned = false;

    bool operator==(const DecoData&) const = default;
};

// The decorations of the seasons' maps: the tasks on offer, and a store of what was done at each spot. A spot is cleaned, if it
// has a task for that, and then takes one decoration.
class DecorationManager final : public PlayerStore, public SingleTon<DecorationManager>
{
public:
    using Tasks = std::vector<const DecorationConfig*>;

    DecorationManager() : PlayerStore("decoration_record_data.ndb") {}

    // ---- the tasks

    std::span<const DecorationConfig> DecorationConfigs() const; // of all seasons
    bool ActivitySceneCanBeDecorated(const std::string& activityName) const;
    int GetDecorationTypeIDByName(const std::string& typeName, const std::string& activityName) const; // 0: none
    const DecorationConfig* GetDecorationConfigById(int decorationID) const;                           // null: none
    bool HasDefaultDecoration(int decorationTypeID) const; // the spot has to be cleaned first

    static constexpr std::size_t MostTasksOnOffer = 3;
    Tasks GetCurrentAvailableDecorations(const std::string& activityName); // by priority
    bool IsAllItemDecorated(const std::string& activityName)
    {
        return GetCurrentAvailableDecorations(activityName).empty();
    }

    // ---- what was done

    DecoData GetDecorationRecord(const std::string& activityName, int decorationTypeID);
    std::map<int, DecoData> GetKitchenDecorationRecords(const std::string& activityName); // by spot
    void CleanDecoration(const std::string& activityName, int decorationTypeID);
    void UpdateDecorationRecord(const std::string& activityName, int decorationTypeID, int decorationID);
    bool Complete(const DecorationConfig& task); // cleans or decorates its spot. False when that is done already
    void ClearDecorationData() { Clear(); }
    void ClearDecorationData(const std::string& activityName);

    // Whether a figure or an effect of the map is there yet. One that no task brings always is.
    bool CanShowMapRoleItem(const std::string& activityName, const std::string& roleName);
    bool CanShowParticleItem(const std::string& activityName, const std::string& particleName);

    // asleep
    // A detached copy of a cloud image, for comparing. It touches no file.
    static DecorationManager ReadFromMemory(std::span<const std::uint8_t> bytes) { return DecorationManager(bytes); }

private:
    explicit DecorationManager(std::span<const std::uint8_t> bytes) : PlayerStore(bytes) {}

    bool IsDone(const DecorationConfig& task);
    bool IsPrerequisiteMet(const DecorationConfig& task);
    bool IsShown(const std::string& activityName, const std::string& name, std::string DecorationConfig::* names);

    mutable std::shared_ptr<TableAsset<DecorationConfig>> m_table; // read on first use
};
