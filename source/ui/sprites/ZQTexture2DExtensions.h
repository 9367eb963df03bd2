#pragma once

#include "engine/drawing/Texture.h"

#include <memory>

namespace ZQTexture2DExtensions
{
// A rectangle cut out of a picture, as far as it lies inside; `top` counts rows from the lower edge. None when nothing does.
std::shared_ptr<Texture> GetSplite(const Texture& source, int left, int top, int width, int height);
} // namespace ZQTexture2DExtensions
