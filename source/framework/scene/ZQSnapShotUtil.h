#pragma once

#include "engine/drawing/Camera.h"

#include <optional>
#include <span>
#include <string>

class SpriteRenderer;

// Renders a single node to an image file. No screen needs that yet.
namespace ZQSnapShotUtil
{
constexpr int DesiredHeight = 100; // image pixels per world unit

// asleep
// Writes a PNG of the node alone, on the camera's background, framed by its sprites except `cullingBoxRenders`. False,
// and a line in the log, when it has no sprites or the file can't be written.
bool SnapShotToFile(const Camera& targetCamera, const Node& targetObject, const std::string& filePath,
                    std::span<const SpriteRenderer* const> cullingBoxRenders = {});
// The bytes of a whole file. None, and a line in the log, when it can't be read.
std::optional<std::string> ReadFileData(const std::string& filePath);
} // namespace ZQSnapShotUtil
