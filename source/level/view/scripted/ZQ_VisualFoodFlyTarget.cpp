/*
 * Turns a throw into a picture that moves. StartFlight copies the food's node from the current
 * kitchen under the target's own node, strips what would keep cooking, and gives the copy its
 * path, its duration and the callback for its end. The finished flight is then added to the
 * thrower's throw point, not to m_FlyList, so it doesn't show in GetFlyFoodCount.
 */
#include "level/view/scripted/ZQ_VisualFoodFlyTarget.h"

#include "engine/animation/Animator.h"
#include "engine/drawing/SpriteRenderer.h"
#include "level/engine/cooking/ZQ_Food.h"
#include "level/view/kitchen/ZQ_FoodAni.h"
#include "level/view/kitchen/ZQ_MonoFood.h"
#include "level/view/root/ZQ_FightLvMono.h"
#include "level/view/scripted/ThrownFoodParts.h"

REGISTER_COMPONENT(ZQ_VisualFoodFlyTarget);

// A template without variants flies as the food itself looks, but doesn't brown on its way.
static void ShowFlyingLook(Node& node)
{
    constexpr int AboveTheDevices = 1000;
    node.SetActive(false); // so that no animation starts
    if (const auto* variants = node.Get<ZQ_VisualFoodItemRandomRenderer>())
        variants->Init();
    else if (ZQ_MonoFood* food = node.Get<ZQ_MonoFood>())
        food->Init();
    // The animators that sit beside a ZQ_FoodAni go while the copy is still inactive.
    for (const ZQ_FoodAni* cooking : node.AllBelow<ZQ_FoodAni>())
        if (Animator* animator = cooking->GetNode().Get<Animator>()) animator->Destroy();
    // Added to the order, not put in its place, so the sprites of one food keep their order among
    // themselves.
    for (SpriteRenderer* sprite : node.AllBelow<SpriteRenderer>()) sprite->order += AboveTheDevices;
    node.SetActive(true);
}

bool ZQ_VisualFoodFlyTarget::StartFlight(const Node& thrower, const FoodThrow& flight)
{
    constexpr float Height = 0.5f;
    const ZQ_FightLvMono* looks = ZQ_FightLvMono::Current();
    const Node* original = looks ? looks->GetFoodById(flight.flyFoodId) : nullptr;
    auto* start = thrower.GetBelow<ZQ_VisualDevice_FoodThrowPoint>(Node::Which::All);
    // Nothing has been copied yet, so a refusal leaves no node behind, and flight.complete isn't
    // handed on.
    if (!original || !start) return false;

    Node& node = original->Copy(&GetNode());
    node.SetName(thrower.Name());
    node.SetLocalPosition({});
    node.SetScale(1);
    ShowFlyingLook(node);
    auto& fly = node.GetOrAdd<ZQ_VisualFoodFly>();
    // The throw gives milliseconds and the flight takes seconds: 750 becomes 0.75.
    fly.Init({.startPoint = start->GetNode().Position().xy(),
              .endPoint = GetNode().Position().xy(),
              .height = Height,
              .duration = static_cast<float>(flight.milliseconds) / 1000},
             flight.complete);
    start->Add(fly);
    return true;
}

int ZQ_VisualFoodFlyTarget::GetFlyFoodCount() const
{
    // Entries that have become null stay in the list, so its size would count too many.
    return static_cast<int>(std::ranges::count_if(m_FlyList, [](const auto& fly) { return fly != nullptr; }));
}
