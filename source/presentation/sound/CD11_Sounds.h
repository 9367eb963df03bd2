#pragma once

#include "engine/tables/Columns.h"
#include "framework/assets/JsonLoader.h"
#include "presentation/sound/Enum_CD11_Sounds.h"

// A row of the sound table: maps a sound id (`gt`) to its clip file (`res`).
struct CD11_Sounds
{
    int id = 0;
    std::string res;
    Enum_CD11_Sounds_gt gt{};
    int l = 0;

    using Helper = JsonLoader<CD11_Sounds>;

    void Describe(Columns& has)
    {
        constexpr int FirstEffect = 2000;
        const bool isMusic = static_cast<int>(gt) < FirstEffect;
        has.Key("id", id);
        has.Column("res", res, AssetAt(isMusic ? "Assets/Duviriz/Sound/bg/{}" : "Assets/Duviriz/Sound/ui/{}"));
        has.Key("gt", gt);
        has.Column("l", l);
    }
};
