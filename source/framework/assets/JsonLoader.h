#pragma once

#include "engine/assets/Assets.h"
#include "engine/tables/Table.h"
#include "framework/core/Singletons.h"

// Reads the rows of a table from JSON text, outside the catalogue. A row type offers it as `Row::Helper`.
template <class Row>
class JsonLoader
{
public:
    static JsonLoader& DataInstance() { return Singletons::The<JsonLoader>(); }

    std::vector<Row> data;

    // False, with the reason logged, when the text is no valid table; `data` is then unchanged. `source` is for the log.
    bool LoadJsonFromString(std::string_view json, std::string_view source = {})
    {
        TableAsset<Row> table;
        if (!table.Read(source, json)) return false;
        data = std::move(table.data);
        return true;
    }

    // asleep
    bool LoadJsonResources(std::string_view address)
    {
        return LoadJsonFromString(Assets::LoadText(address).value_or(""), address);
    }
};
