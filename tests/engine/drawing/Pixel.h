/*
 * Packs four channels from 0 to 255 into one number, red in the lowest byte.
 */
#pragma once

#include <cstdint>

constexpr std::uint32_t Pixel(int r, int g, int b, int a = 255)
{
    return r | g << 8 | b << 16 | static_cast<std::uint32_t>(a) << 24;
}
