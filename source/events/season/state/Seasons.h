#pragma once

#include <algorithm>
#include <array>
#include <string>
#include <string_view>

// A season that the game knows. All else that belongs to one is found by its name in the tables.
struct SeasonInfo
{
    const char* name;   // of its schedule row and its assets' folder
    int title;          // a text id
    int highPackAvatar; // of its two dearer packs; 0: none
    int kitchen;        // of its levels
};

namespace Seasons
{
inline constexpr const char* Trailer = "Season_Trailer";     // the schedule row that announces any of them
inline constexpr std::string_view DoublePack = "DoublePack"; // ends the name of the row that sells a season's packs

// In the order in which their maps are looked for.
inline constexpr std::array<SeasonInfo, 17> All{{{"Season_VelkoFair", 9305003, 8099, 1},
                                                 {"Season_BlueOcean", 9305012, 8098, 2},
                                                 {"Season_MusicFestival", 9305014, 8097, 3},
                                                 {"Season_Thanksgiving", 9305017, 8096, 4},
                                                 {"Season_Christmas", 9305020, 8095, 5},
                                                 {"Season_Shwarma", 9305031, 8093, 6},
                                                 {"Season_SpringFestival", 9305033, 8091, 7},
                                                 {"Season_ValentineDay", 9305035, 8089, 8},
                                                 {"Season_LuckySpring", 9305037, 8087, 9},
                                                 {"Season_Songkran", 9305040, 8085, 10},
                                                 {"Season_VowsOfLove", 9305044, 0, 11},
                                                 {"Season_AmusementPark", 9305047, 0, 12},
                                                 {"Season_DayOfTheDead", 9305052, 0, 13},
                                                 {"Season_HotSprings", 9305056, 0, 14},
                                                 {"Season_CherryBlossom", 9305058, 0, 15},
                                                 {"Season_SunshineFarm", 9305062, 0, 16},
                                                 {"Season_PetLeisure", 9305084, 0, 17}}};

// The address of a season's own template, without its extension.
inline std::string PrefabOf(std::string_view season, std::string_view screen)
{
    return std::string("Assets/Duviriz/Act_Season/map/Prefab/").append(season).append("/").append(screen);
}

// Null for a name that the game doesn't know.
constexpr const SeasonInfo* Find(std::string_view name)
{
    const auto found = std::ranges::find(All, name, &SeasonInfo::name);
    return found == All.end() ? nullptr : &*found;
}
} // namespace Seasons
