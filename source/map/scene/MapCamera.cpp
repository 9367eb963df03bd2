/*
 * Moves the scene's camera controller to a place on the map, either at once or as a glide that can
 * be awaited; without a controller both leave the view as it is.
 */
#include "map/scene/MapCamera.h"

#include "engine/time/Clock.h"
#include "presentation/camera/SBackground.h"
#include "presentation/camera/ZQCameraController.h"

// Only the x of the place counts; y is set to 0.
void MapCamera::JumpTo(Vec2 place) const
{
    if (const auto* background = m_scene.GetBelow<SBackground>())
        for (const Ref<SpriteRenderer>& renderer : background->m_Renderers)
            if (renderer) renderer->SetEnabled(true); // culling would take a frame to notice
    if (auto* camera = m_scene.GetBelow<SceneCameraController>())
        camera->SetCameraPosition(camera->ClampToBounds({place.x, 0})); // beyond its end the map would slide back
}

Task<> MapCamera::GlideTo(Vec2 place) const
{
    constexpr double LongestGlide = 4;
    auto* camera = m_scene.GetBelow<SceneCameraController>();
    if (!camera) co_return;
    const Completion<bool> arrived;
    camera->MoveToLocation(place, [arrived] { arrived.Set(true); });
    // Polls with a deadline instead of awaiting `arrived`, because a move that gets replaced may
    // never report its arrival.
    for (const double end = Clock::Now() + LongestGlide; !arrived.IsSet() && Clock::Now() < end;) co_await NextFrame();
}
