#pragma once

#include "engine/assets/Sprite.h"
#include "engine/ui/Graphic.h"

// From where a partly shown picture grows.
enum class FillFrom : unsigned char { Left, Right, Bottom, Top, Clock };
constexpr std::string_view NamesOf(FillFrom) { return "left right bottom top clock"; }

// A picture on a canvas. Pictures with borders are stretched between them; an image without a sprite is a plain rectangle.
class Image : public Graphic
{
public:
    static void Describe(Description<Image>& is);

    const Sprite* GetSprite() const { return m_sprite; }
    void SetSprite(const Sprite* sprite);
    void SetNativeSize(); // the sprite's own
    // How much of the picture is shown, from 0 to 1.
    float Fill() const { return m_fill; }
    void SetFill(float part) { m_fill = Clamp01(part); }
    // Without being stretched out of shape, as large as fits.
    void SetKeepsShape(bool keeps) { m_keepsShape = keeps; }

    void Draw(Drawing& drawing) override;

private:
    void DrawStretched(Drawing& drawing, const Texture& texture, const Rect& box) const;
    void DrawClock(Drawing& drawing, const Texture& texture, const Rect& box) const;

    const Sprite* m_sprite = nullptr;
    float m_fill = 1;
    FillFrom m_fillFrom = FillFrom::Left;
    bool m_keepsShape = false;
};
