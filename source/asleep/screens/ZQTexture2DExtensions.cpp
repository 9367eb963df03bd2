/*
 * Cuts a clipped rectangle out of a texture, row by row, into a new one; a full copy is the same
 * cut with the whole texture as the rectangle.
 */
#include "asleep/screens/ZQTexture2DExtensions.h"

std::shared_ptr<Texture> ZQTexture2DExtensions::GetSplite(const Texture& source, int left, int top, int width,
                                                          int height)
{
    const int fromX = std::max(left, 0), toX = std::min(left + width, source.Width());
    const int fromY = std::max(top, 0), toY = std::min(top + height, source.Height());
    if (toX <= fromX || toY <= fromY) return nullptr;
    std::vector<std::uint32_t> pixels;
    for (int row = toY - 1; row >= fromY; row--) // a Texture stores its rows from the top
    {
        const auto line =
            source.Pixels().subspan(static_cast<std::size_t>((source.Height() - 1 - row) * source.Width()));
        pixels.insert(pixels.end(), line.begin() + fromX, line.begin() + toX);
    }
    return std::make_shared<Texture>(toX - fromX, toY - fromY, std::move(pixels));
}

std::shared_ptr<Texture> ZQTexture2DExtensions::CopyTexture(const Texture& source)
{
    return GetSplite(source, 0, 0, source.Width(), source.Height());
}
