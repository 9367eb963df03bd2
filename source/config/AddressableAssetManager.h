#pragma once

#include "engine/base/PlugList.h"
#include "engine/tables/Table.h"
#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"

#include <memory>
#include <string>
#include <typeindex>
#include <unordered_map>

// The game's tables, loaded by their addresses when it starts. Whoever needs one asks by the kind of its rows:
//
//     for (const WheelRewardConfig& slot : AddressableAssetManager::Instance().GetAssets<WheelRewardConfig>()->data)
class AddressableAssetManager final : public SingleTon<AddressableAssetManager>
{
public:
    static PlugList<const TableKind*>& Catalogue(); // the tables that load at the start, in their order
    static std::string AddressOf(std::string_view table);

    // All of them; done again, it brings back what their files say. Who still holds rows from before keeps those.
    Task<> LoadConfigs();

    // Has no rows while the table isn't loaded, or when it is missing or broken.
    template <class Row>
    std::shared_ptr<TableAsset<Row>> GetAssets() const
    {
        static const auto none = std::make_shared<TableAsset<Row>>();
        const auto found = m_cachedAssetsData.find(typeid(TableAsset<Row>));
        return found == m_cachedAssetsData.end() ? none : std::static_pointer_cast<TableAsset<Row>>(found->second);
    }

private:
    Task<> LoadAssetConfig(std::string key);

    std::unordered_map<std::type_index, std::shared_ptr<Table>> m_cachedAssetsData;
};

// For a feature's PLUG_IN: its tables, each in the file that is named after its row type, load at the start.
template <class... Rows>
void AddToCatalogue()
{
    for (const TableKind* table : {&RegisterTable<Rows>()...})
        AddressableAssetManager::Catalogue().Add(table->name, table);
}
