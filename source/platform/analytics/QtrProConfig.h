#pragma once

#include "config/Rules.h"

// A row that maps the enum value of a resource, a source or a sink to its name in analytics events.
struct QtrProConfig
{
    int id = 0, enumValue = 0;
    std::string param;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Key("enumValue", enumValue);
        has.Column("param", param);
    }
};
