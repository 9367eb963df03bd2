#pragma once

#include "config/Rules.h"

// The name under which analytics know a resource, where it came from or where it went.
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
