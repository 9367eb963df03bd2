#pragma once

#include "engine/animation/Animator.h"

// Deactivates an order bubble when one of its closing clips has ended.
class ZQ_FightOrderAnimator final : public Component
{
public:
    void Created() override { GetNode().GetOrAdd<Animator>().onState = {this, &ZQ_FightOrderAnimator::OnState}; }

    void OnStateExit(const Animator::StateInfo& state)
    {
        if (state.name == "Order_out" || state.name == "Order_out_red") GetNode().SetActive(false);
    }

private:
    void OnState(const Animator::StateInfo& state, Animator::Moment moment)
    {
        if (moment == Animator::Moment::Ends) OnStateExit(state);
    }
};
