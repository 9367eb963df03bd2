#pragma once

#include "engine/base/Color.h"
#include "engine/scene/ComponentClass.h"

#include <optional>

enum class PaletteRole : unsigned char { None, Dark, Main, Light, Accent };
constexpr std::string_view NamesOf(PaletteRole) { return "none dark main light accent"; }

// The four colours of an event or an offer. The kit's parts below its node take them, through their Tint.
class Palette final : public Component
{
public:
    static void Describe(Description<Palette>& is);

    std::optional<Color> ColorOf(PaletteRole role) const;

private:
    Color m_dark;   // outlines, grooves, plates behind white text
    Color m_main;   // large areas
    Color m_light;  // rims
    Color m_accent; // ribbons, rays, the horizon
};

// Colours its node's image or text from the nearest Palette above it, when the node first appears. The authored alpha
// stays; without a palette, so does the authored colour.
class Tint final : public Component
{
public:
    static void Describe(Description<Tint>& is);

    void Created() override;

private:
    PaletteRole m_color = PaletteRole::None;
    PaletteRole m_outline = PaletteRole::None, m_rim = PaletteRole::None; // of a text
};
