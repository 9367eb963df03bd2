/*
 * Tracks the foods that a device has in the air, and picks the look of a thrown food.
 */
#include "level/view/scripted/ThrownFoodParts.h"

#include "engine/base/Random.h"
#include "engine/scene/Node.h"

REGISTER_COMPONENT(ZQ_VisualDevice_FoodThrowPoint);
REGISTER_COMPONENT(ZQ_VisualFoodItemRandomRenderer);
REGISTER_COMPONENT(ZQ_VisualFoodDurationDone);

void ZQ_VisualDevice_FoodThrowPoint::Init()
{
    // The list is emptied before the first node is destroyed.
    for (const Ref<ZQ_VisualFoodFly>& fly : std::exchange(m_FoodFlyList, {}))
        if (fly) fly->GetNode().Destroy();
}

void ZQ_VisualDevice_FoodThrowPoint::Add(ZQ_VisualFoodFly& fly)
{
    // Flights that have ended leave null references behind; dropping them here keeps the list from
    // growing with each throw.
    std::erase(m_FoodFlyList, nullptr);
    m_FoodFlyList.emplace_back(&fly);
}

void ZQ_VisualFoodItemRandomRenderer::Init() const
{
    const std::vector<Node*>& variants = GetNode().Children();
    const auto* chosen = Random::visuals.Item(variants);
    for (Node* variant : variants) variant->SetActive(variant == *chosen);
}
