#pragma once

#include "engine/scene/ComponentClass.h"

enum class MapLevelFace : unsigned char { Normal, Blue, Pink, Gray };
constexpr std::string_view NamesOf(MapLevelFace) { return "normal blue pink gray"; }

// A level's button on a map. Its node is named by the level's number, which the button shows.
class MapLevelItem final : public Component
{
public:
    void Show(MapLevelFace face, int stars); // 0 to 3
};
