#include "framework/scene/ZQSnapShotUtil.h"

#include "engine/base/Log.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/SpriteRenderer.h"

bool ZQSnapShotUtil::SnapShotToFile(const Camera& targetCamera, const Node& targetObject, const std::string& filePath,
                                    std::span<const SpriteRenderer* const> cullingBoxRenders)
{
    const std::optional<Rect> frame = SpriteRenderer::BoundsBelow(targetObject, Node::Which::Active, cullingBoxRenders);
    PicturePainter painter;
    if (frame) Drawing::DrawAlone(painter, targetCamera, targetObject, *frame, DesiredHeight);
    if (painter.Width() > 0 && painter.Height() > 0) return painter.SavePng(filePath);
    Log::Error("There is nothing to see on " + targetObject.Path() + ", so there is no picture of it");
    return false;
}
