#pragma once

#include "config/Rules.h"
#include "framework/assets/JsonLoader.h"

// The analytics name of a resource type, source or use.
struct QtrProConfig
{
    using Helper = JsonLoader<QtrProConfig>;

    int id = 0, enumValue = 0;
    std::string param;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Key("enumValue", enumValue);
        has.Column("param", param);
    }
};
