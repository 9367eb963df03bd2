#pragma once

#include "engine/scene/Node.h"
#include "engine/time/Task.h"

#include <functional>

class Sprite;

// Flies the icons of a reward to where it is kept: `co_await ZQIconAnimationHelper::ShowDiamondFlyAnimation(from, 5)`.
// Positions are in the world. Every flight completes, also when its template or target is missing, or its icons are destroyed
// or hidden on the way. The bar's taps and the back key are off until the first icon has arrived, except for timed
// props, the key and the node copy.
namespace ZQIconAnimationHelper
{
constexpr int IconsInABurst = 5; // the usual count
constexpr int MaxIcons = 10;     // in one flight

// These release a frozen number, and complete, with the last icon but one.
Task<> ShowCoinFlyAnimation(const Sprite* coinSprite, Vec2 startPos, int aniNodeCount, float aniNodeScale = 1);
Task<> ShowDiamondFlyAnimation(Vec2 startPos, int aniNodeCount, float aniNodeScale = 1);

Task<> ShowDailyTaskScoreFlyAnimation(Vec2 startPos, int aniNodeCount, float aniNodeScale = 1);
Task<> ShowStarFlyAnimation(Vec2 startPos, Ref<Node> parent, float aniNodeScale = 1);

// The knapsack is shown for as long as a prop flies to it. Without a parent, a prop is drawn with the bar.
enum class PropTarget { Pack, Energy };
Task<> ShowPropsFlyAnimation(Ref<Node> parent, const Sprite* propsIcon, Vec2 startPos, PropTarget target,
                             float aniNodeScale = 1);
// A timed prop isn't kept anywhere: it rises and fades.
enum class TimeFlag { TimeLimit, Infinite };
Task<> ShowTimePropsFlyAnimation(Ref<Node> parent, const Sprite* propsIcon, TimeFlag flag, Vec2 startPos,
                                 float aniNodeScale = 1);

Task<> ShowKeyFlyAnimation(Ref<Node> parent, Vec2 startPos, Vec2 targetPos, float targetScale);
// Flies a copy of `targetNode` from where that is.
Task<> ShowNodeFlyAnimation(Ref<Node> parent, Ref<Node> targetNode, Vec2 targetPos, float targetScale);

struct SpriteFlight
{
    int aniNodeCount = 1;
    float speed = 1;                                           // flights per second
    float size = 80;                                           // of an icon
    std::function<void()> stepStartAction, stepCompleteAction; // for each icon
};
Task<> ShowSpriteFlyAnimation(Ref<Node> parentNode, const Sprite* sprite, Vec2 startPos, Vec2 targetPos,
                              SpriteFlight flight = {});
} // namespace ZQIconAnimationHelper
