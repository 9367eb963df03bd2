/*
 * Shows one plant of the idle income at its growth level. UpdateView switches between the child
 * looks and starts the matching grow animation after a random delay, so that neighbours don't move
 * in step. PlayGrowAnimation plays the harvest at once. Both first end the routine that may still
 * be waiting to play an earlier animation.
 */
#include "events/season/map/PlacementItem.h"

#include "engine/base/Random.h"
#include "events/season/state/SeasonHarvest.h"

REGISTER_COMPONENT(PlacementItem);

void PlacementItem::UpdateView(int level)
{
    // Level 2 turns level_2 on and the other steps off; level 0 matches no step and hides them
    // all.
    for (int step = 1; step <= SeasonHarvest::PlacementRipe; step++)
        if (Node* look = GetNode().Child("level_" + std::to_string(step))) look->SetActive(step == level);
    // Without this, a delayed animation of the previous level could still start after the new one.
    EndTasks(Tasks::OnlyRoutines);
    if (level > 0) PlayAnimWithDelay("grow_" + std::to_string(level));
}

Routine PlacementItem::PlayAnimWithDelay(std::string animName)
{
    constexpr float AnimDelayMin = 0, AnimDelayMax = 1;
    co_await Seconds(Random::visuals.Float(AnimDelayMin, AnimDelayMax));
    if (Animator* animator = GetAnimator()) animator->Play(animName, 0);
}

void PlacementItem::PlayGrowAnimation()
{
    EndTasks(Tasks::OnlyRoutines);
    if (Animator* animator = GetAnimator()) animator->Play("grow_4", 0);
}
