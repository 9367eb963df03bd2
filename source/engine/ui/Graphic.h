#pragma once

#include "engine/base/Color.h"
#include "engine/scene/ComponentClass.h"

// The base of what is drawn on a canvas and can catch touches.
class Graphic : public Component
{
public:
    static void Describe(Description<Graphic>& is);

    const Color& GetColor() const { return m_color; }
    void SetColor(const Color& color) { m_color = color; }
    void SetGrey(bool grey) { m_isGrey = grey; } // draws it in greyscale
    bool CatchesTouches() const { return m_catchesTouches; }
    void SetCatchesTouches(bool catches) { m_catchesTouches = catches; }

    bool IsTouched(Vec2 point) const override;

protected:
    Color m_color;
    bool m_isGrey = false;
    bool m_catchesTouches = true;
};
