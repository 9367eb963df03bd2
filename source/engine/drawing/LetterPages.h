/*
 * Hands out places in shared textures; a place can't be given back singly, only all of them at
 * once with Clear.
 */
#pragma once

#include "engine/base/Geometry.h"
#include "engine/drawing/Texture.h"

#include <memory>
#include <span>
#include <vector>

// A texture atlas for rasterized text, filled at run time by shelf packing.
class LetterPages
{
public:
    struct Place
    {
        const Texture* texture = nullptr;
        Rect uv;
    };

    Place Put(int width, int height, std::span<const std::uint32_t> pixels);

    std::size_t Count() const { return m_pages.size(); }
    void Clear() { m_pages.clear(); }

private:
    static constexpr int Side = 1024;

    struct Shelf
    {
        // In pixels; `filled` is the x at which the next rectangle goes.
        int top, height, filled;
    };
    struct Page
    {
        // Held by pointer, so the textures that places point to stay put when m_pages grows.
        std::unique_ptr<Texture> texture;
        std::vector<Shelf> shelves;
    };
    static Shelf* FindShelf(Page& page, int width, int height);

    std::vector<Page> m_pages;
};
