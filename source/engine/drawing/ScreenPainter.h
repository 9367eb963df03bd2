#pragma once

#include "engine/drawing/Painter.h"

struct SDL_Renderer;

// The GPU back end. A texture is uploaded when it is first drawn, changed rows are uploaded again, and the GPU copy is
// freed with the texture.
class ScreenPainter final : public Painter
{
public:
    explicit ScreenPainter(SDL_Renderer* renderer); // which must outlive this
    ~ScreenPainter() override;

    // Whether the GPU supports the blend modes and the large textures that the game needs.
    bool IsUsable() const;

    void Begin(int width, int height, Color background) override;
    void Draw(const Batch& batch) override;
    void End() override;

private:
    struct Gpu;
    std::unique_ptr<Gpu> m_gpu;
};
