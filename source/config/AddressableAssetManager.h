#pragma once

#include "engine/base/PlugList.h"
#include "engine/tables/Table.h"
#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"

#include <memory>
#include <span>
#include <string>
#include <typeindex>
#include <unordered_map>
#include <vector>

// Loads the catalogue of configuration tables at boot, and serves each by its row type:
//
//     for (const WheelRewardConfig& slot : AddressableAssetManager::Instance().GetRows<WheelRewardConfig>())
class AddressableAssetManager final : public SingleTon<AddressableAssetManager>
{
public:
    static PlugList<const TableKind*>& Catalogue(); // the tables that load at the start, in their order
    static std::string AddressOf(std::string_view table);

    // Loading again replaces each table with a fresh copy of its file. A table that fails to load leaves its entry as it was.
    Task<> LoadConfigs();
    Task<> LoadAssetConfig(std::string key);

    // Null while the table isn't loaded, or when it is missing or broken.
    template <class Row>
    std::shared_ptr<TableAsset<Row>> GetAssets() const
    {
        const auto found = m_cachedAssetsData.find(typeid(TableAsset<Row>));
        return found == m_cachedAssetsData.end() ? nullptr : std::static_pointer_cast<TableAsset<Row>>(found->second);
    }
    // Empty when there is no table.
    template <class Row>
    std::span<const Row> GetRows() const
    {
        const auto table = GetAssets<Row>();
        return table ? table->data : std::span<const Row>();
    }

private:
    std::unordered_map<std::type_index, std::shared_ptr<Table>> m_cachedAssetsData;
    // The map is rebuilt with new tables when another save is taken. Pages that are open then, and what they still pay and show, go on
    // with the old rows.
    std::vector<std::shared_ptr<Table>> m_replaced;
};

// For a feature's PLUG_IN: its tables, each in the file that is named after its row type, load at the start.
template <class... Rows>
void AddToCatalogue()
{
    for (const TableKind* table : {&RegisterTable<Rows>()...})
        AddressableAssetManager::Catalogue().Add(table->name, table);
}
