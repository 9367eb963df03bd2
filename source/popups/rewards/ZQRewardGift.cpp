/*
 * Finds out how a gift box looks on its event's screen, its picture and its scale, so that a
 * flying box can start as its double. It also finds the opened picture that belongs to a closed
 * one.
 */
#include "popups/rewards/ZQRewardGift.h"

#include "engine/assets/Sprite.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "framework/core/ZQDebug.h"

#include <cmath>

REGISTER_COMPONENT(ZQRewardGift);

const Sprite* OpenedGiftBox(const Sprite* box)
{
    if (!box) return nullptr;
    // Looks the name up next to the box's own sprite: "gift4" leads to "gift4_open" there.
    const Sprite::NameScope besideTheBox(box->Address());
    const std::string open = box->Name() + "_open";
    return Sprite::Exists(open) ? Sprite::Load(open) : box;
}

const Sprite* ZQRewardGift::GetGiftBoxSprite() const
{
    if (const auto* renderer = GetNode().Get<SpriteRenderer>()) return renderer->GetSprite();
    if (const auto* image = GetNode().Get<Image>()) return image->GetSprite();
    ZQDebug::LogError("找不到礼盒sprite");
    return nullptr;
}

Vec2 ZQRewardGift::GetGiftBoxScale() const
{
    constexpr float Tolerance = 1e-5f;
    const Node& node = GetNode();
    const auto* image = node.Get<Image>();
    // An Image at scale 1 gets its size from its node, so the scale has to be worked out against
    // the sprite: a node of 120 x 90 with a sprite of 240 x 180 gives 0.5 for both.
    if (!image || !image->GetSprite() || std::abs(node.Scale().x - 1) > Tolerance) return node.Scale();
    const Vec2 own = image->GetSprite()->Size();
    return {node.Size().x / own.x, node.Size().y / own.y};
}
