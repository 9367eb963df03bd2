#pragma once

#include "engine/base/Action.h"
#include "engine/ui/Image.h"

// The icon of what the player has just bought: it pops up, floats away and is gone.
namespace ZQ_FightItemBuyAni
{
// Over all else on the target's canvas. None, and no call, when the target isn't on one.
Node* Create(const Image& sourceIcon, const Node& target, Action<> onCompleted);
} // namespace ZQ_FightItemBuyAni
