/*
 * Each draw counts the children that are active themselves; below two, the opacity becomes 0.
 */
#include "ui/widgets/HidesLoneChild.h"

#include "engine/drawing/Drawing.h"
#include "engine/scene/Node.h"

#include <algorithm>

REGISTER_COMPONENT(HidesLoneChild);

void HidesLoneChild::Draw(Drawing& drawing)
{
    if (std::ranges::count_if(GetNode().Children(), &Node::IsActiveSelf) < 2) drawing.state.opacity = 0;
}
