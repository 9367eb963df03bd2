#pragma once

#include <array>

// An album that the game knows, with its text ids. Its cards' and sets' names are in AlbumNameMap, and its screens in the folder
// of its name.
struct AlbumInfo
{
    const char* name; // of its schedule row and its templates' folder
    int titles[2];    // of its two phases
    int about;
    int endedTitle, ended; // over it, and on a popup, once its schedule row is over
    int phasesFinished[2];
    int nextPhase, aboutNextPhase; // as the second phase begins
};

namespace Albums
{
inline constexpr std::array<AlbumInfo, 2> All{{
    {"AlbumCollection_Spring", {9304101, 9304102}, 9304103, 9304102, 9304105, {9304122, 9304128}, 9304123, 9304124},
    {"AlbumCollection_Summer", {9304129, 9304130}, 9304131, 9304129, 9304132, {9304133, 9304136}, 9304134, 9304135},
}};
} // namespace Albums
