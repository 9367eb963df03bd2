#pragma once

#include <string>

// Pictures that the season's popups around a level share.
namespace SeasonIcons
{
constexpr const char *Star = "Assets/Duviriz/UI_Pub/Sprites/icon/activity_icon.png",
                     *PlacementScore = "Assets/Duviriz/UI_Pub/Sprites/icon/placement_icon.png",
                     *RankScore = "Assets/Duviriz/Act_Season/map/Sprites/shovel.png",
                     *MultipleBadge = "Assets/Duviriz/Act_Season/map/Sprites/dialog_box_1.png";

std::string Coin(); // what guests pay in
// The template of the chef who runs the present kitchen: "ShawarmaGirl_Win". Empty where the usual cook does.
std::string ChefOfRun(const char* pose);
} // namespace SeasonIcons
