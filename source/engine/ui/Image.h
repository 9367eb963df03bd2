#pragma once

#include "engine/assets/Sprite.h"
#include "engine/ui/Graphic.h"

struct TexturePart;

// The origin of a partial fill.
enum class FillFrom : unsigned char { Left, Right, Bottom, Top, Clock };
constexpr std::string_view NamesOf(FillFrom) { return "left right bottom top clock"; }

// A sprite on a canvas, nine-sliced if it has borders. Without a sprite it is a plain rectangle.
class Image : public Graphic
{
public:
    static void Describe(Description<Image>& is);

    const Sprite* GetSprite() const { return m_sprite; }
    void SetSprite(const Sprite* sprite);
    void SetNativeSize(); // the sprite's own
    // The fill amount, from 0 to 1.
    float Fill() const { return m_fill; }
    void SetFill(float part) { m_fill = Clamp01(part); }
    // Preserves the aspect ratio, as large as fits.
    void SetKeepsShape(bool keeps) { m_keepsShape = keeps; }

    void Draw(Drawing& drawing) override;

private:
    Color Tint() const;
    void DrawStretched(Drawing& drawing, const TexturePart& picture, const Rect& box) const;
    void DrawTiled(Drawing& drawing, const TexturePart& picture, const Rect& box) const;
    void DrawClock(Drawing& drawing, const TexturePart& picture, const Rect& box) const;

    const Sprite* m_sprite = nullptr;
    float m_fill = 1;
    FillFrom m_fillFrom = FillFrom::Left;
    bool m_keepsShape = false;
    bool m_isTiled = false; // repeated at its own size instead of stretched
};
