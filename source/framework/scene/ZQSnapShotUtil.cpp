/*
 * Draws one node alone into an off-screen picture and saves that as a PNG; reading a file back is
 * handed on to Files.
 */
#include "framework/scene/ZQSnapShotUtil.h"

#include "engine/base/Log.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/system/Files.h"

bool ZQSnapShotUtil::SnapShotToFile(const Camera& targetCamera, const Node& targetObject, const std::string& filePath,
                                    std::span<const SpriteRenderer* const> cullingBoxRenders)
{
    const std::optional<Rect> frame = SpriteRenderer::BoundsBelow(targetObject, Node::Which::Active, cullingBoxRenders);
    PicturePainter painter;
    if (frame) Drawing::DrawAlone(painter, targetCamera, targetObject, *frame, DesiredHeight);
    // The picture's size is tested and not `frame`, so a frame that yields no pixels also ends in
    // the log line.
    if (painter.Width() > 0 && painter.Height() > 0) return painter.SavePng(filePath);
    Log::Error("No snapshot of " + targetObject.Path() + ": it has no visible sprites");
    return false;
}

std::optional<std::string> ZQSnapShotUtil::ReadFileData(const std::string& filePath) { return Files::Read(filePath); }
