#pragma once

#include "engine/tables/Table.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Singletons.h"

#include <string>
#include <vector>

// A table as levels use it: its rows in the order of their file, and, in each table's Helper, the ways to find one.
// A table that is missing or broken has no rows, so nobody has to ask first.
template <class Row>
class LevelTable
{
public:
    std::vector<Row> data;

    LevelTable() = default;
    LevelTable(const LevelTable&) = delete; // others point into it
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

    virtual void CacheData() = 0; // after a change of the rows

private:
    bool m_isLoaded = false;
};
