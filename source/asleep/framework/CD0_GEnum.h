#pragma once

#include "engine/tables/Columns.h"
#include "framework/assets/JsonLoader.h"

// A row of the sheet that defines Enum_CD0_GEnum_flags. It has no columns.
struct CD0_GEnum
{
    using Helper = JsonLoader<CD0_GEnum>;

    void Describe(Columns&) {}
};
