#pragma once

#include "engine/drawing/Camera.h"

#include <span>
#include <string>

class SpriteRenderer;

// Takes pictures of single things: a map for its card, a decorated garden to be shown around.
namespace ZQSnapShotUtil
{
constexpr int DesiredHeight = 100; // pixels of the picture for each unit of the world

// Writes a PNG of the thing alone, as the camera would show it, with the camera's background. The picture is as large as
// the thing; `cullingBoxRenders` don't count for that. False, and a line in the log, when there is nothing to see or the
// file can't be written.
bool SnapShotToFile(const Camera& targetCamera, const Node& targetObject, const std::string& filePath,
                    std::span<const SpriteRenderer* const> cullingBoxRenders = {});
} // namespace ZQSnapShotUtil
