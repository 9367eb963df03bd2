#include "engine/drawing/LetterPictures.h"

#include "engine/drawing/FontFaces.h"
#include "engine/drawing/Screen.h"

#include <algorithm>
#include <bit>

namespace
{
LetterMask MaskOf(TTF_Font* font, const std::string& text)
{
    const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
        TTF_RenderUTF8_Blended(font, text.c_str(), {255, 255, 255, 255}), SDL_FreeSurface);
    if (!surface) return {};

    LetterMask mask{surface->w, surface->h};
    for (int y = 0; y < mask.height; y++)
    {
        const void* row = static_cast<const std::byte*>(surface->pixels) + y * surface->pitch;
        std::transform(static_cast<const std::uint32_t*>(row), static_cast<const std::uint32_t*>(row) + mask.width,
                       mask.Row(y), [](std::uint32_t pixel) { return pixel >> 24; });
    }
    return mask;
}

// `part` runs from 0 at the first stop to 1 at the last.
Color GradientAt(const LetterEffect& effect, float part)
{
    if (effect.gradient.empty()) return {};
    const std::size_t last = effect.gradient.size() - 1;
    const float place = Clamp01(part) * static_cast<float>(last);
    const auto before = static_cast<std::size_t>(place);
    const auto stop = [&](std::size_t i) { return std::bit_cast<Color>(effect.gradient[std::min(i, last)]); };
    return Lerp(stop(before), stop(before + 1), place - static_cast<float>(before));
}

std::uint32_t Covered(PaintColor color, int coverage)
{
    for (std::uint8_t* part : {&color.r, &color.g, &color.b, &color.a}) *part = *part * coverage / 255;
    return std::bit_cast<std::uint32_t>(color);
}
} // namespace

const LetterPictures::Picture& LetterPictures::Get(Run& run, const LetterEffect& effect)
{
    const auto [found, isNew] = m_pictures.try_emplace({run.font, run.text, effect});
    if (isNew) found->second = Rasterize(run, effect);
    return found->second;
}

LetterPictures::Picture LetterPictures::Rasterize(Run& run, const LetterEffect& effect)
{
    constexpr float TallCapHeight = 0.8f, LatinCapHeight = 0.62f; // of the font's size
    if (!run.glyphs) run.glyphs = MaskOf(run.font, run.text);
    LetterMask mask = effect.dilation > 0 ? run.glyphs->Dilated(effect.dilation) : *run.glyphs;
    if (effect.extrusion > 0) mask = mask.Extruded(effect.extrusion);

    // The gradient follows the font's metrics and not the ink, so it is the same in every run and line.
    const float margin = std::ceil(effect.dilation);
    const float capHeight = run.size * (FontFace::HasTallGlyphs(run.font) ? TallCapHeight : LatinCapHeight);
    const float capTop = margin + static_cast<float>(TTF_FontAscent(run.font)) - capHeight;
    Picture picture =
        PutOnPage(mask, [&](int y) { return GradientAt(effect, (static_cast<float>(y) - capTop) / capHeight); });
    picture.box = {picture.box.min - Vec2(margin, margin), picture.box.max - Vec2(margin, margin)};
    picture.advance = run.glyphs->width;
    return picture;
}

// Copies the rows that aren't empty to a page, with a transparent border so that neighbours don't bleed in.
LetterPictures::Picture LetterPictures::PutOnPage(const LetterMask& mask, const auto& colorOfRow)
{
    const auto isEmpty = [&](int y) { return std::all_of(mask.Row(y), mask.Row(y + 1), [](int c) { return c == 0; }); };
    int top = 0, bottom = mask.height;
    while (top < bottom && isEmpty(top)) top++;
    while (top < bottom && isEmpty(bottom - 1)) bottom--;
    if (top == bottom) return {};

    constexpr std::uint32_t White = 0xffffffff, EachChannel = 0x01010101;
    const int width = mask.width + 2, height = bottom - top + 2;
    std::vector<std::uint32_t> pixels(width * height);
    for (int y = top; y < bottom; y++)
    {
        const PaintColor color(colorOfRow(y));
        std::uint32_t* const row = &pixels[(y - top + 1) * width + 1];
        if (std::bit_cast<std::uint32_t>(color) == White) // as in all layers but the front one
            std::transform(mask.Row(y), mask.Row(y + 1), row,
                           [](std::uint32_t coverage) { return coverage * EachChannel; });
        else
            std::transform(mask.Row(y), mask.Row(y + 1), row,
                           [color](int coverage) { return coverage ? Covered(color, coverage) : 0; });
    }
    return {m_pages.Put(width, height, pixels), {Vec2(-1, top - 1), Vec2(width - 1, bottom + 1)}};
}

// There is room for twice what stood on the screen after the last clearing, or a page with much text would be rasterized anew in
// each frame; and for some pages in any case, more on a large screen, where letters are larger.
bool LetterPictures::MakeRoom()
{
    constexpr float ScreenHeightPerPage = 180;
    const auto fewestPages = static_cast<std::size_t>(std::max(4.0f, Screen::Size().y / ScreenHeightPerPage));
    if (std::exchange(m_isNew, false)) m_mostPages = std::max(fewestPages, 2 * m_pages.Count());
    if (m_pages.Count() <= m_mostPages) return false;
    m_pictures.clear();
    m_pages.Clear();
    return m_isNew = true;
}
