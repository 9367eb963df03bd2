/*
 * Finds room for a rectangle of pixels on the first page that can take it, opens a new page if
 * none can, and copies the pixels there. FindShelf may itself add a shelf, so an older page is
 * filled to its bottom before a new one is made.
 */
#include "engine/drawing/LetterPages.h"

#include "engine/drawing/SparePixels.h"

#include <algorithm>

LetterPages::Place LetterPages::Put(int width, int height, std::span<const std::uint32_t> pixels)
{
    Page* page = nullptr;
    Shelf* shelf = nullptr;
    for (auto i = m_pages.begin(); i != m_pages.end() && !shelf; ++i) shelf = FindShelf(*(page = &*i), width, height);
    if (!shelf)
    {
        const int columns = std::max(width, Side), rows = std::max(height, Side); // a long line may need a larger page
        auto clear = SparePixels::Take(static_cast<std::size_t>(columns) * rows);
        std::ranges::fill(clear, 0);
        page = &m_pages.emplace_back(std::make_unique<Texture>(columns, rows, std::move(clear)));
        // Can't fail: the new page is empty and at least as large as the rectangle.
        shelf = FindShelf(*page, width, height);
    }

    const int left = std::exchange(shelf->filled, shelf->filled + width);
    page->texture->Put(left, shelf->top, width, height, pixels);
    const Vec2 texel(1.0f / page->texture->Width(), 1.0f / page->texture->Height()), corner(left, shelf->top);
    return {page->texture.get(), {corner * texel, (corner + Vec2(width, height)) * texel}};
}

// The first shelf that has room and wastes little height, or a new one after the last.
LetterPages::Shelf* LetterPages::FindShelf(Page& page, int width, int height)
{
    // For a height of 40, shelves from 40 to 52 pixels will do; a taller one would waste too much.
    for (Shelf& shelf : page.shelves)
        if (shelf.height >= height && shelf.height <= height + height / 4 + 2 &&
            shelf.filled + width <= page.texture->Width())
            return &shelf;

    const int top = page.shelves.empty() ? 0 : page.shelves.back().top + page.shelves.back().height;
    if (top + height > page.texture->Height() || width > page.texture->Width()) return nullptr;
    return &page.shelves.emplace_back(top, height, 0);
}
