#include "engine/animation/Animator.h"
#include "engine/drawing/Camera.h"

namespace
{
// All that stands on a map. A map is many screens wide, so the animations of what nobody sees rest.
class MapScenery final : public Component
{
public:
    void Started() override;
    void Update() override;

private:
    struct Thing
    {
        float place;
        std::vector<Animator*> animators;
        bool isMoving = true;
    };
    std::vector<Thing> m_things; // that move. They go together with this node
    Ref<Camera> m_camera;
};
REGISTER_COMPONENT(MapScenery);

void MapScenery::Started()
{
    for (Camera* camera : Camera::InOrder())
        if (!m_camera && camera->Sees(GetNode().GetLayer())) m_camera = camera;
    for (const Node* thing : GetNode().Children())
        if (auto animators = thing->AllBelow<Animator>(); !animators.empty())
            m_things.push_back({thing->Position().x, std::move(animators)});
}

void MapScenery::Update()
{
    constexpr float Reach = 3.5f; // of the birds that `cross` (art/world_motions.mjs), which fly farthest
    if (!m_camera) return;
    const Rect seen = m_camera->WorldPart();
    for (Thing& thing : m_things)
    {
        const bool isNear = thing.place > seen.min.x - Reach && thing.place < seen.max.x + Reach;
        if (isNear == thing.isMoving) continue;
        thing.isMoving = isNear;
        for (Animator* animator : thing.animators) animator->SetEnabled(isNear);
    }
}
} // namespace
