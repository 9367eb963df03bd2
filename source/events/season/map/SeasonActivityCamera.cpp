/*
 * Moves the season map's camera to a place, either at once or by a glide. Both ways first let go
 * of a followed target, and only the jump is clamped to the bounds.
 */
#include "events/season/map/SeasonActivityCamera.h"

#include "engine/animation/Tween.h"

REGISTER_COMPONENT(SeasonActivityCameraController);
REGISTER_COMPONENT(SeasonActivityBackground);

void SeasonActivityCameraController::SetCameraPosition(Vec2 position)
{
    FollowTarget(nullptr);
    // ClampToBounds in the next line needs up-to-date bounds, so they are not left for a later
    // update.
    OnUpdateCameraBound({.immediately = true});
    ZQCameraController::SetCameraPosition(ClampToBounds(position));
}

Task<> SeasonActivityCameraController::MoveToLocation(Vec2 position, float duration)
{
    FollowTarget(nullptr);
    co_await EndOf(Tween(*this).Then(MoveTo(GetNode(), position), duration, Ease::InOutQuart));
}
