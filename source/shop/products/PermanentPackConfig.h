/*
 * Describes a table row that ties a product to two prefabs and its weekdays, and tells whether it
 * is on offer.
 */
#pragma once

#include "config/Rules.h"

// An offer that is shown on its weekdays until it is bought.
struct PermanentPackConfig
{
    int id = 0;
    // ref_product_id is compared with a product's product_id_internal.
    std::string ref_product_id, resourceName, floatResourceName, adt;

    // The members are plain values, so the copy shares nothing with the row.
    PermanentPackConfig Clone() const { return *this; }
    bool IsAvailable() const;
    bool IsAvailableWeekDay() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("ref_product_id", ref_product_id, ProductId);
        has.Column("resourceName", resourceName, AssetAt("Assets/Duviriz/UI_Pub/Prefab/PermanentPack/{}.prefab"));
        has.Column("floatResourceName", floatResourceName, AssetAt("Assets/Duviriz/UI_Float/Prefab/items/{}.prefab"));
        has.Optional("adt", adt, WeekdayList);
    }
};
