#pragma once

#include "engine/tables/Table.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Singletons.h"

#include <string>
#include <vector>

// The base of a level table's Helper, which adds the lookups. A missing or broken table has no rows, so lookups are safe.
template <class Row>
class LevelTable
{
public:
    std::vector<Row> data;

    LevelTable() = default;
    LevelTable(const LevelTable&) = delete; // the indexes point into `data`
    LevelTable& operator=(const LevelTable&) = delete;
    virtual ~LevelTable() = default;

    Task<> Load(std::string address)
    {
        const std::shared_ptr<TableAsset<Row>> asset =
            co_await ZQAsyncLoader::LoadAssetAsync<TableAsset<Row>>(std::move(address));
        if (!asset) co_return;
        data = std::move(asset->data);
        m_isLoaded = true;
        CacheData();
    }
    bool IsLoaded() const { return m_isLoaded; }

    virtual void CacheData() = 0; // rebuilds the indexes

private:
    bool m_isLoaded = false;
};
