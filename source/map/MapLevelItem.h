#pragma once

#include "engine/scene/ComponentClass.h"

enum class MapLevelFace : unsigned char { Normal, Blue, Pink, Gray };
constexpr std::string_view NamesOf(MapLevelFace) { return "normal blue pink gray"; }

// A level's button on a map. Its node is named like the level's number, which it shows with the face and the stars that it
// was given.
class MapLevelItem final : public Component
{
public:
    static void Describe(Description<MapLevelItem>& is);

    void Show(MapLevelFace face, int stars);

    void Created() override { Show(m_face, m_stars); }

private:
    MapLevelFace m_face = MapLevelFace::Normal;
    int m_stars = 0; // none to three
};
