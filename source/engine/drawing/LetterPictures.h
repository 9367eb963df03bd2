#pragma once

#include "engine/base/Color.h"
#include "engine/drawing/LetterMask.h"
#include "engine/drawing/LetterPages.h"

#include <SDL_ttf.h>

#include <array>
#include <map>
#include <optional>
#include <string>

// How a layer's picture is made from the glyphs, in pixels. It is white unless it has a gradient.
struct LetterEffect
{
    float dilation = 0;
    int extrusion = 0;
    std::vector<std::array<float, 4>> gradient; // RGBA stops

    friend auto operator<=>(const LetterEffect&, const LetterEffect&) = default;
};

// Runs of glyphs that have been rasterized, each with all the effects that the layers of texts have asked for.
class LetterPictures
{
public:
    struct Picture
    {
        LetterPages::Place place;
        Rect box;        // in pixels from the upper left corner of the run
        int advance = 0; // to the next run
    };
    struct Run
    {
        TTF_Font* font;
        float size;
        const std::string& text;
        std::optional<LetterMask> glyphs = {}; // from the first new picture on, so that they are rendered only once
    };
    const Picture& Get(Run& run, const LetterEffect& effect);

    // Clears them if they have grown too large, and tells whether it has. Call it once a frame.
    bool MakeRoom();

private:
    Picture Rasterize(Run& run, const LetterEffect& effect);
    Picture PutOnPage(const LetterMask& mask, const auto& colorOfRow);

    std::map<std::tuple<TTF_Font*, std::string, LetterEffect>, Picture> m_pictures;
    LetterPages m_pages;
    std::size_t m_mostPages = 0;
    bool m_isNew = true; // until the pages hold all that one frame has drawn, and nothing else
};
