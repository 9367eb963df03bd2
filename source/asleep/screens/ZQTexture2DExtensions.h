#pragma once

#include "engine/drawing/Texture.h"

#include <memory>

namespace ZQTexture2DExtensions
{
// Copies a rectangle, clipped to the texture; null when nothing is left. `top` counts rows from the bottom edge.
std::shared_ptr<Texture> GetSplite(const Texture& source, int left, int top, int width, int height);
std::shared_ptr<Texture> CopyTexture(const Texture& source);
} // namespace ZQTexture2DExtensions
