/*
 * Looks up an event's colours by role and paints them onto single nodes. A Tint does its work
 * once, on creation: it searches upwards for a Palette, asks it for each of its roles and writes
 * the results to the node's graphic.
 */
#include "ui/kit/Palette.h"

#include "engine/ui/Text.h"

void Palette::Describe(Description<Palette>& is)
{
    is.Field("dark", &Palette::m_dark);
    is.Field("main", &Palette::m_main);
    is.Field("light", &Palette::m_light);
    is.Field("accent", &Palette::m_accent);
}
REGISTER_COMPONENT(Palette);

// None has no colour, and the empty result tells Tint to keep the authored one.
std::optional<Color> Palette::ColorOf(PaletteRole role) const
{
    switch (role)
    {
    case PaletteRole::Dark: return m_dark;
    case PaletteRole::Main: return m_main;
    case PaletteRole::Light: return m_light;
    case PaletteRole::Accent: return m_accent;
    case PaletteRole::None: break;
    }
    return std::nullopt;
}

void Tint::Describe(Description<Tint>& is)
{
    is.Field("color", &Tint::m_color);
    is.Field("outline", &Tint::m_outline);
    is.Field("rim", &Tint::m_rim);
}
REGISTER_COMPONENT(Tint);

void Tint::Created()
{
    const Palette* palette = GetNode().GetInParents<Palette>();
    Graphic* graphic = GetNode().Get<Graphic>();
    if (!palette || !graphic) return;
    // With an authored alpha of 0.5 and the role Main, the result is the main colour at 0.5.
    const auto tinted = [palette](Color authored, PaletteRole role) {
        return palette->ColorOf(role).value_or(authored).WithAlpha(authored.a);
    };
    graphic->SetColor(tinted(graphic->GetColor(), m_color));

    Text* text = GetNode().Get<Text>();
    // An image is finished here; only a text has an outline and a rim.
    if (!text) return;
    text->SetOutlineColor(tinted(text->OutlineColor(), m_outline));
    text->SetRimColor(tinted(text->RimColor(), m_rim));
}
