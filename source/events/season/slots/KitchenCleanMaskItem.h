#pragma once

#include "engine/animation/Animator.h"
#include "engine/time/Task.h"

// The dust that covers a decoration slot while it is cleaned or furnished. It is shown only for as long as it plays.
class KitchenCleanMaskItem final : public Component
{
public:
    Task<> ShowCleanMaskAnimation();

private:
    Ref<Animator> _animator; // on its child "ani"
};
