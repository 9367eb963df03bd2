/*
 * Draws batches of triangles with SDL's renderer. A frame runs from Begin, which clears, through
 * one Draw per batch, to End, which drops the GPU copies of textures that are gone. Draw gets its
 * SDL texture from a cache keyed by texture id, which creates, fills and refreshes the copy on
 * demand. IsUsable tells beforehand whether the renderer can do this.
 */
#include "engine/drawing/ScreenPainter.h"

#include "engine/base/Log.h"
#include "engine/drawing/Texture.h"

#include <SDL.h>

namespace
{
// Colours are premultiplied, which none of SDL's built-in blend modes expects.
const SDL_BlendMode Over =
    SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
                               SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
// Adds the source's colour and keeps the alpha that is there. Sums are clamped, so 200 on 100
// gives 255.
const SDL_BlendMode Brighter =
    SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE, SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ZERO,
                               SDL_BLENDFACTOR_ONE, SDL_BLENDOPERATION_ADD);

struct Copy
{
    std::unique_ptr<SDL_Texture, decltype(&SDL_DestroyTexture)> texture{nullptr, SDL_DestroyTexture};
    std::uint32_t version = 0;
    std::weak_ptr<const void> life;
};
} // namespace

struct ScreenPainter::Gpu
{
    SDL_Renderer* renderer;
    std::unordered_map<std::uint32_t, Copy> copies; // by the texture's id

    SDL_Texture* CopyOf(const Texture& texture);
};

// Returns null when SDL couldn't create the texture. The entry stays in the map even so, which
// means that the failure is logged once and not tried again with each batch.
SDL_Texture* ScreenPainter::Gpu::CopyOf(const Texture& texture)
{
    const auto [found, isNew] = copies.try_emplace(texture.Id());
    Copy& copy = found->second;
    if (isNew)
    {
        copy.life = texture.Life();
        copy.texture.reset(SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC,
                                             texture.Width(), texture.Height()));
        if (!copy.texture) Log::Error(std::string("The graphics card takes no texture: ") + SDL_GetError());
        SDL_SetTextureScaleMode(copy.texture.get(), SDL_ScaleModeLinear);
    }
    if (copy.texture && copy.version != texture.Version())
    {
        // A new copy takes all rows: RowsSince(0) on a texture at version 1 would read a change
        // that no Put has recorded, and return the empty range 0 to 0.
        const auto [first, end] = isNew ? Texture::Rows{0, texture.Height()} : texture.RowsSince(copy.version);
        const SDL_Rect rows{0, first, texture.Width(), end - first};
        SDL_UpdateTexture(copy.texture.get(), &rows, &texture.Pixels()[first * texture.Width()], texture.Width() * 4);
        copy.version = texture.Version();
    }
    return copy.texture.get();
}

ScreenPainter::ScreenPainter(SDL_Renderer* renderer) : m_gpu(new Gpu{renderer, {}}) {}
ScreenPainter::~ScreenPainter() = default;

bool ScreenPainter::IsUsable() const
{
    constexpr int WidestTexture = 4096; // a kitchen's worktop doesn't fit into 2048, which some old cards have
    SDL_RendererInfo card;
    if (SDL_GetRendererInfo(m_gpu->renderer, &card) != 0) return false;
    const bool takesAll = card.max_texture_width == 0 || card.max_texture_width >= WidestTexture; // 0: no limit
    // The blend mode is set just to see whether the renderer accepts it, since Draw sets its own
    // for each batch.
    return takesAll && SDL_SetRenderDrawBlendMode(m_gpu->renderer, Over) == 0;
}

void ScreenPainter::Begin(int, int, Color background)
{
    const PaintColor color(background);
    SDL_SetRenderDrawColor(m_gpu->renderer, color.r, color.g, color.b, 255);
    SDL_RenderClear(m_gpu->renderer);
}

void ScreenPainter::Draw(const Batch& batch)
{
    SDL_Texture* texture = batch.texture ? m_gpu->CopyOf(*batch.texture) : nullptr;
    const PixelBox clip(batch.clip);
    // A texture that has no copy must end the batch here, because SDL takes null for "no texture"
    // and would fill the shapes with plain colour. Without indices there may be no first vertex to
    // point at below.
    if (clip.IsEmpty() || batch.indices.empty() || (batch.texture && !texture)) return;

    SDL_Renderer* renderer = m_gpu->renderer;
    const SDL_BlendMode mode = batch.blend == Blend::Normal ? Over : Brighter;
    const SDL_Rect clipRect{clip.left, clip.top, clip.right - clip.left, clip.bottom - clip.top};
    SDL_RenderSetClipRect(renderer, &clipRect);
    SDL_SetRenderDrawBlendMode(renderer, mode);
    // SDL blends textured triangles by the texture's mode and the others by the renderer's, so
    // both are set.
    if (texture) SDL_SetTextureBlendMode(texture, mode);

    const Vertex& first = batch.vertices[0];
    static_assert(sizeof(SDL_Color) == sizeof(PaintColor));
    // SDL reads positions, colours and uv straight from the vertices, each with a stride of one
    // Vertex.
    SDL_RenderGeometryRaw(renderer, texture, &first.position.x, sizeof(Vertex),
                          reinterpret_cast<const SDL_Color*>(&first.color), sizeof(Vertex), &first.uv.x, sizeof(Vertex),
                          static_cast<int>(batch.vertices.size()), batch.indices.data(),
                          static_cast<int>(batch.indices.size()), sizeof(int));
}

void ScreenPainter::End()
{
    SDL_RenderSetClipRect(m_gpu->renderer, nullptr);
    std::erase_if(m_gpu->copies, [](const auto& entry) { return entry.second.life.expired(); });
}
