/*
 * Dresses a node as a booster icon and sends it flying to a target, using the flight of its base
 * class.
 */
#include "level/popups/boosters/ZQ_Com_ItemBuyAni.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

void ZQ_Com_ItemBuyAni::SetIcon(const Sprite* sprite)
{
    Image& image = GetNode().GetOrAdd<Image>();
    image.SetSprite(sprite);
    image.SetNativeSize();
    image.SetCatchesTouches(false);
}

void ZQ_Com_ItemBuyAni::FlyTo(Node& parent, Vec2 start, const Node& target, float speed)
{
    constexpr int AbovePopups = 100;
    Node& node = GetNode();
    node.SetParent(&parent);
    node.SetLayer(parent.GetLayer());
    node.SetPosition(start);
    node.GetOrAdd<Canvas>().SetOrder(AbovePopups);
    SetTarget(target, start, start, speed);
    // Read after the new parent is set, which can change it. The icon swells to 1.5 times its size
    // and ends at 0.6 of the target's.
    const Vec2 scale = node.WorldScale();
    m_scales = {scale, scale * 1.5f, scale * 1.5f, target.WorldScale() * 0.6f};
}
