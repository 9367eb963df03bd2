/*
 * Starts a shuffle of all animations on the Figure below, if there is one.
 */
#include "map/items/MapSkeletonItem.h"

#include "engine/animation/Figure.h"

REGISTER_COMPONENT(MapSkeletonItem);

void MapSkeletonItem::Started()
{
    if (auto* figure = GetNode().GetBelow<Figure>()) figure->Shuffle(figure->AnimationNames());
}
