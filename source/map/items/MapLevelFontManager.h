#pragma once

#include <string>
#include <string_view>

// The looks of the level numbers, which all maps share. They are text styles of the kit, so there is nothing to load.
namespace MapLevelFontManager
{
// The style for Text::SetStyle. The keys are "blue", "pink", "yellow", "gray" and "green".
inline std::string GetFontMaterial(std::string_view key) { return "level-" + std::string(key); }
} // namespace MapLevelFontManager
