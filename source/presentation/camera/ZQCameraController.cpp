/*
 * Moves a map's camera by one step per UpdateCamera call: Drag while a press on the map is held,
 * Travel while a move is under way, Glide otherwise. Drag records in m_CameraDir how far the
 * pointer leads its lagging copy; Travel and Glide let that value decay through ApplyInertia, so a
 * pan runs on after the release. The limits come from OnUpdateCameraBound, which gets the map's
 * extent from the action that a background has set and shrinks it by half the view.
 */
#include "presentation/camera/ZQCameraController.h"

#include "engine/base/Log.h"
#include "engine/base/SmoothDamp.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/input/EventSystem.h"
#include "engine/input/PointerInputModule.h"
#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"
#include "framework/scene/ZQGameUtil.h"
#include "presentation/SceneInstance.h"
#include "presentation/camera/ZQCamera2DFit.h"
#include "presentation/input/SceneInputController.h"

namespace
{
constexpr float TravelSeconds = 0.5f; // the smoothing time of a move

// The first touch pans the map; without touches, the mouse does.
const Input::Touch* FirstTouch() { return Input::Touches().empty() ? nullptr : &Input::Touches().front(); }
// Also true for a touch that the system cancelled, as it does for an incoming call.
bool IsPointerReleased()
{
    if (!FirstTouch()) return !Input::IsHeld(Input::Button::Left);
    return FirstTouch()->phase == Input::Phase::Ended || FirstTouch()->phase == Input::Phase::Cancelled;
}
bool IsMapCovered() { return Scene::Current().Find<ZQCanvasEvent>(); }
} // namespace

void ZQCameraController::Describe(Description<ZQCameraController>& is)
{
    is.Field("out", &ZQCameraController::m_OutRect);
}
REGISTER_COMPONENT(ZQCameraController);
REGISTER_COMPONENT(SceneCameraController);

ZQCameraController* ZQCameraController::Instance() { return FindSceneInstance<ZQCameraController>(); }
SceneCameraController* SceneCameraController::Instance() { return FindSceneInstance<SceneCameraController>(); }

void ZQCameraController::Created() { SceneInstance<ZQCameraController>() = this; }

void SceneCameraController::Created()
{
    // Registers this object as the scene's ZQCameraController too, the type under which
    // ZQCamera2DFit looks for it.
    ZQCameraController::Created();
    m_CachedCamera = GetNode().Get<Camera>();
}

void ZQCameraController::Started()
{
    if (ZQInputController* input = ZQInputController::Instance()) input->SetSCameraController(this);
    OnUpdateCameraBound();
}

void SceneCameraController::Started()
{
    if (auto* input = NormalModeInputController::Instance()) input->SetSCameraController(this);
    if (auto* input = BuildModeInputController::Instance()) input->SetSCameraController(this);
    OnUpdateCameraBound();
}

Camera* ZQCameraController::FindCamera()
{
    if (!m_CachedCamera) m_CachedCamera = Camera::Main();
    if (!m_CachedCamera) m_CachedCamera = Scene::Current().Find<Camera>();
    if (!m_CachedCamera) Log::Error("Not found Camera in ZQInputController!");
    return m_CachedCamera;
}

ZQCamera2DFit* ZQCameraController::GetZQCamera2DFit()
{
    if (!m_ZQCamera2DFit) m_ZQCamera2DFit = GetNode().Get<ZQCamera2DFit>();
    return m_ZQCamera2DFit;
}

UIEventMask* ZQCameraController::uiEventMask()
{
    // EndPress deactivates the mask's node, so the search has to cover all nodes.
    if (!m_uiEventMask) m_uiEventMask = Scene::Current().Find<UIEventMask>(Node::Which::All);
    return m_uiEventMask;
}

float ZQCameraController::Scale()
{
    const ZQCamera2DFit* fit = GetZQCamera2DFit();
    return fit ? fit->CurrentCameraScale() : 1;
}

// ---- bounds

void ZQCameraController::OnUpdateCameraBound(BoundUpdate how)
{
    if (!how.immediately && Clock::Now() <= m_updateTick) return;
    // A forced update also puts off the next unforced one, as does an update that finds no camera.
    m_updateTick = Clock::Now() + 1;
    const Camera* camera = FindCamera();
    if (!camera) return;

    Rect map;
    m_UpdateBoundsAction(map);
    // Half the view's extent, since the size is half its height. With size 3.6 and aspect 2, a map
    // from x = -20 to 20 leaves the centre a range of -12.8 to 12.8.
    const Vec2 view{camera->size * camera->Aspect(), camera->size};
    const Vec2 low = map.min + view;
    const Vec2 high = map.max - view;
    const Vec2 rest = RestingPlace(map); // of a map that is smaller than the view
    // Each axis is decided by itself. Where the map is too small, both bounds become the same
    // value, because std::clamp needs a lower bound that isn't above the upper one.
    std::tie(leftBound, rightBound) = low.x < high.x ? std::pair{low.x, high.x} : std::pair{rest.x, rest.x};
    std::tie(bottomBound, topBound) = low.y < high.y ? std::pair{low.y, high.y} : std::pair{rest.y, rest.y};
}

Vec2 ZQCameraController::ClampToBounds(Vec2 position) const
{
    return {std::clamp(position.x, leftBound, rightBound), std::clamp(position.y, bottomBound, topBound)};
}

// ---- dragging

void ZQCameraController::UpdateCamera(Camera* camera)
{
    if (!camera) camera = FindCamera();
    if (!camera) return;
    // Comes before the EventEnable test, so that a release ends the press even while the map is
    // held still.
    if (IsPointerReleased()) EndPress();
    if (!EventEnable) return;

    // The early return leaves out Glide, so inertia is gathered during a drag but not applied. A
    // press that begins below is dragged from the next call on.
    if (m_TouchedDown && !IsScrollDraged && !m_MoveToTarget && !ZQInputController::isPointerOnButton())
        return Drag(*camera);

    m_MouseMove = false;
    if (ZQGameUtil::IsTouchDown() && !IsMapCovered()) OnTouchedScreen();
    // A move under way takes precedence over the wheel and over a followed node. Following resumes
    // after it, because m_target stays set.
    if (m_MoveToTarget) return Travel(*camera);
    // A wheel over a list scrolls the list.
    if (Input::Wheel() != Vec2{} && !IsMapCovered() && !PointerInputModule::IsAnyOverCanvas())
        TurnWheel(Input::Wheel());
    Glide(*camera);
}

// A vertical wheel moves the map sideways, as it does rows of a list.
void ZQCameraController::TurnWheel(Vec2 by)
{
    constexpr float PixelsPerNotch = 250; // of inertia: a tenth of the view
    // A followed node would pull the camera back against the inertia added here.
    m_target = nullptr;
    m_CameraDir.x += (by.y - by.x) * PixelsPerNotch;
}

void ZQCameraController::OnTouchedScreen()
{
    // The lagging copy starts at the finger, so the first Drag with a resting finger sets
    // m_CameraDir to zero, which stops an earlier glide.
    m_MousePositonDefault = m_CameraDirP = ZQGameUtil::FingerPosition();
    m_MouseMove = false;
    m_TouchedDown = true;
    ZQGameUtil::TouchDown();
    TouchDownCallback();
    OnUpdateCameraBound();
}

void ZQCameraController::EndPress()
{
    // Uses the field and not uiEventMask(), because this runs in each frame without a press and
    // shouldn't search the scene.
    if (m_uiEventMask) m_uiEventMask->GetNode().SetActive(false);
    // The m_TouchedDown test limits this to the first call after a release. Later calls find
    // m_MouseMove false after a pan as well, and would wipe out its inertia.
    if (m_TouchedDown && !m_MouseMove) m_CameraDir = m_CameraDirVelocity = {}; // a tap leaves no inertia
    m_TouchedDown = false;
    IsScrollDraged = false;
}

void ZQCameraController::Drag(Camera& camera)
{
    m_target = nullptr;
    const Vec2 finger = ZQGameUtil::FingerPosition(), under = camera.ToWorld(finger);
    // Measured before the copy catches up, so a fast finger leaves a large lead and a resting one
    // lets it shrink towards zero.
    m_CameraDir = finger - m_CameraDirP;
    m_CameraDirP = SmoothDamp(m_CameraDirP, finger, m_CameraDirVelocity, 0.1f, Clock::Delta());

    // Counted from the start of the press. Until one axis exceeds the threshold the camera stays
    // put, and a release counts as a tap.
    const Vec2 moved = finger - m_MousePositonDefault;
    if (m_MouseMove)
    {
        // Puts the grabbed point back under the finger. If x = 5 was grabbed and the finger is now
        // over 7 with the camera at 0, the camera goes to 5 - (7 - 0) = -2.
        const Vec2 position = m_CameraPositon - (under - camera.GetNode().Position().xy());
        camera.GetNode().SetPosition(m_OutRect ? position : ClampToBounds(position));
    }
    else if (std::max(std::abs(moved.x), std::abs(moved.y)) > EventSystem::DragThreshold())
        // A thumb that has rested here since before a page came up doesn't pull the map beneath it.
        IsMapCovered() ? EndPress() : BeginPan(under);
}

void ZQCameraController::BeginPan(Vec2 grabbed)
{
    m_MouseMove = true;
    // The point under the finger now, not where the press began, so the map doesn't jump by the
    // threshold distance.
    m_CameraPositon = grabbed;
    ZQGameUtil::TouchMove();
    // Whatever was pressed gets no click, and the mask keeps other objects from reacting.
    PointerInputModule::CancelPress(FirstTouch() ? FirstTouch()->id : PointerInputModule::MouseLeft);
    if (UIEventMask* mask = uiEventMask()) mask->GetNode().SetActive(true);
}

// ---- moving, following and gliding

void ZQCameraController::MoveToLocation(Vec2 position, Action<> arrived)
{
    EndTasks(Tasks::OnlyRoutines);
    m_TargetPosition = position;
    // A move that is still under way loses its callback to the new one, which also replaces its
    // target.
    m_moveToLocationCallback = std::move(arrived);
    m_MoveToTarget = true;
}

void ZQCameraController::MoveToLocation(const Node& place, Action<> arrived)
{
    const std::optional<Rect> bounds = SpriteRenderer::BoundsBelow(place);
    MoveToLocation(bounds ? bounds->Center() : place.Position().xy(), std::move(arrived));
}

void ZQCameraController::SetCameraPosition(Vec2 position)
{
    // Not clamped here; the next Travel or Glide brings a position outside the bounds back in.
    if (Camera* camera = FindCamera()) camera->GetNode().SetPosition(position);
}

void ZQCameraController::FollowTarget(Node* target, Following how)
{
    m_target = target;
    m_CameraAni = !how.closely;
}

Routine ZQCameraController::Delay(float duration, Action<> callback)
{
    co_await Seconds(duration);
    callback();
}

void ZQCameraController::Travel(Camera& camera)
{
    constexpr float Near = 0.1f;
    const Vec2 start = camera.GetNode().Position().xy();
    // Only x heads for the target. The height changes just through leftover inertia and the clamp
    // below.
    const float x = SmoothDamp(start.x, m_TargetPosition.x, m_travelVelocity.x, TravelSeconds, Clock::Delta());
    Vec2 position = ApplyInertia({std::clamp(x, leftBound, rightBound), start.y}, 0.1f);
    position.y = std::clamp(position.y, bottomBound, topBound);
    camera.GetNode().SetPosition(position);
    // Compares with the reachable x: for a target at 30 and a right bound of 12.8 the camera stops
    // at 12.8, and a comparison with 30 would never let the move end.
    const float end = ClampToBounds(m_TargetPosition).x;
    if (std::abs(position.x - end) >= Near || std::abs(position.y - start.y) >= Near) return;

    // The flag and the stored callback are both cleared before the call, so that a move started by
    // the callback isn't cancelled on return.
    m_MoveToTarget = false;
    std::exchange(m_moveToLocationCallback, {})(); // the callback may start the next move
}

void ZQCameraController::Glide(Camera& camera)
{
    Vec2 position = camera.GetNode().Position().xy();
    if (m_target)
    {
        const Vec2 target = m_target->Position().xy();
        const float seconds = TravelSeconds * Scale();
        // Close following takes the target's position unclamped and leaves the bounds to
        // ApplyInertia.
        position = m_CameraAni ? ClampToBounds(SmoothDamp(position, target, m_travelVelocity, seconds, Clock::Delta()))
                               : target;
    }
    camera.GetNode().SetPosition(ApplyInertia(position, 0.1f * Scale()));
}

// Adds the decaying inertia of the last pan, and eases back inside the bounds.
Vec2 ZQCameraController::ApplyInertia(Vec2 position, float smoothTime)
{
    constexpr float GlideSpeed = 0.06f; // world units a second per pixel of inertia
    m_CameraDir = SmoothDamp(m_CameraDir, {}, m_CameraDirVelocity, smoothTime, Clock::Delta());
    // Subtracted because the camera goes against the finger: a lead of 100 pixels to the right
    // moves it left at 6 units a second.
    position -= m_CameraDir * GlideSpeed * Clock::Delta();

    const Vec2 inside = ClampToBounds(position);
    // Without m_OutRect the position is cut off at the bounds at once; with it, each axis that is
    // outside eases back by itself.
    if (!m_OutRect) return inside;
    if (position.x != inside.x)
        position.x = SmoothDamp(position.x, inside.x, m_returnVelocity.x, smoothTime, Clock::Delta());
    if (position.y != inside.y)
        position.y = SmoothDamp(position.y, inside.y, m_returnVelocity.y, smoothTime, Clock::Delta());
    return position;
}
