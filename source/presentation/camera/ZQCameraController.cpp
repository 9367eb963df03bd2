#include "presentation/camera/ZQCameraController.h"

#include "engine/base/Log.h"
#include "engine/base/SmoothDamp.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/input/PointerInputModule.h"
#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"
#include "framework/scene/ZQGameUtil.h"
#include "presentation/camera/ZQCamera2DFit.h"

namespace
{
constexpr float PanThreshold = 10; // pixels that a finger may tremble on either axis

Ref<ZQCameraController> instance;

// The first finger moves the map; without any, the mouse does.
const Input::Touch* FirstTouch() { return Input::Touches().empty() ? nullptr : &Input::Touches().front(); }
// Also when the phone took the finger away, as it does for a call.
bool IsFingerGone()
{
    if (!FirstTouch()) return !Input::IsHeld(Input::Button::Left);
    return FirstTouch()->phase == Input::Phase::Ended || FirstTouch()->phase == Input::Phase::Cancelled;
}
} // namespace

void ZQCameraController::Describe(Description<ZQCameraController>& is)
{
    is.Field("out", &ZQCameraController::m_OutRect);
}
REGISTER_COMPONENT(ZQCameraController);
REGISTER_COMPONENT(SceneCameraController);

ZQCameraController* ZQCameraController::Instance()
{
    if (!instance) instance = Scene::Current().Find<ZQCameraController>(Node::Which::All);
    return instance;
}

SceneCameraController* SceneCameraController::Instance()
{
    return Scene::Current().Find<SceneCameraController>(Node::Which::All);
}

void ZQCameraController::Created() { instance = this; }

void SceneCameraController::Created()
{
    ZQCameraController::Created();
    m_CachedCamera = GetNode().Get<Camera>();
}

void ZQCameraController::Started()
{
    if (ZQInputController* input = ZQInputController::Instance()) input->SetSCameraController(this);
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

float ZQCameraController::Scale()
{
    const ZQCamera2DFit* fit = GetZQCamera2DFit();
    return fit ? fit->CurrentCameraScale() : 1;
}

// ---- how far the map reaches

void ZQCameraController::OnUpdateCameraBound(BoundUpdate how)
{
    if (!how.immediately && Clock::Now() <= m_updateTick) return;
    m_updateTick = Clock::Now() + 1;
    const Camera* camera = FindCamera();
    if (!camera) return;

    Rect map;
    m_UpdateBoundsAction(map);
    const Vec2 view{camera->size * camera->Aspect(), camera->size};
    m_bounds = {map.min + view, map.max - view};
    // A map that is smaller than the view rests in its middle.
    const Vec2 middle = map.Center();
    if (m_bounds.Width() < 0) m_bounds.min.x = m_bounds.max.x = middle.x;
    if (m_bounds.Height() < 0) m_bounds.min.y = m_bounds.max.y = middle.y;
}

Vec2 ZQCameraController::Inside(Vec2 position) const
{
    return {std::clamp(position.x, m_bounds.min.x, m_bounds.max.x),
            std::clamp(position.y, m_bounds.min.y, m_bounds.max.y)};
}

// ---- under the finger

void ZQCameraController::UpdateCamera(Camera* camera)
{
    if (!camera) camera = FindCamera();
    if (!camera) return;
    if (IsFingerGone()) EndPress();
    if (!EventEnable) return;

    if (m_TouchedDown && !IsScrollDraged && !m_MoveToTarget && !ZQInputController::isPointerOnButton())
        return Drag(*camera);

    m_MouseMove = false;
    // What lies above the map keeps its touches.
    if (ZQGameUtil::IsTouchDown() && !PointerInputModule::IsAnyOverCanvas() && !Scene::Current().Find<ZQCanvasEvent>())
        OnTouchedScreen();
    if (m_MoveToTarget)
        Travel(*camera);
    else
        Glide(*camera);
}

void ZQCameraController::OnTouchedScreen()
{
    m_MousePositonDefault = m_CameraDirP = ZQGameUtil::FingerPosition();
    m_CameraDirVelocity = m_returnVelocity = {};
    m_MouseMove = false;
    m_TouchedDown = true;
    ZQGameUtil::TouchDown();
    TouchDownCallback();
    OnUpdateCameraBound();
}

void ZQCameraController::ClearTouchDown()
{
    m_MouseMove = false;
    m_TouchedDown = false;
    OnUpdateCameraBound();
}

void ZQCameraController::EndPress()
{
    if (m_uiEventMask) m_uiEventMask->GetNode().SetActive(false);
    if (m_TouchedDown && !m_MouseMove) m_CameraDir = m_CameraDirVelocity = {}; // a finger that only trembled
    m_TouchedDown = false;
    IsScrollDraged = false;
}

void ZQCameraController::Drag(Camera& camera)
{
    m_target = nullptr;
    const Vec2 finger = ZQGameUtil::FingerPosition(), under = camera.ToWorld(finger);
    m_CameraDir = finger - m_CameraDirP;
    m_CameraDirP = SmoothDamp(m_CameraDirP, finger, m_CameraDirVelocity, 0.1f, Clock::Delta());

    const Vec2 way = finger - m_MousePositonDefault;
    if (m_MouseMove)
    {
        const Vec2 position = m_CameraPositon - (under - camera.GetNode().Position().xy());
        camera.GetNode().SetPosition(m_OutRect ? position : Inside(position));
    }
    else if (std::max(std::abs(way.x), std::abs(way.y)) > PanThreshold)
        BeginPan(under);
}

void ZQCameraController::BeginPan(Vec2 grabbed)
{
    m_MouseMove = true;
    m_CameraPositon = grabbed;
    ZQGameUtil::TouchMove();
    // From now on the finger has pressed nothing, and nothing comes under it.
    PointerInputModule::CancelPress(FirstTouch() ? FirstTouch()->id : PointerInputModule::MouseLeft);
    if (!m_uiEventMask) m_uiEventMask = Scene::Current().Find<UIEventMask>(Node::Which::All);
    if (m_uiEventMask) m_uiEventMask->GetNode().SetActive(true);
}

// ---- on its own

void ZQCameraController::MoveToLocation(Vec2 position, Action<> arrived)
{
    m_TargetPosition = position;
    m_moveToLocationCallback = std::move(arrived);
    m_MoveToTarget = true;
}

void ZQCameraController::MoveToLocation(const Node& place, Action<> arrived)
{
    const std::optional<Rect> seen = SpriteRenderer::BoundsBelow(place);
    MoveToLocation(seen ? seen->Center() : place.Position().xy(), std::move(arrived));
}

void ZQCameraController::SetCameraPosition(Vec2 position)
{
    if (Camera* camera = FindCamera()) camera->GetNode().SetPosition(position);
}

void ZQCameraController::FollowTarget(Node* target, Following how)
{
    m_target = target;
    m_CameraAni = !how.closely;
}

void ZQCameraController::Travel(Camera& camera)
{
    constexpr float Near = 0.1f;
    const Vec2 start = camera.GetNode().Position().xy();
    const float end = Inside(m_TargetPosition).x;
    const float x = SmoothDamp(start.x, end, m_travelVelocity.x, 0.5f, Clock::Delta());
    const Vec2 position = CarriedOn({x, start.y}, 0.1f);
    camera.GetNode().SetPosition(position);
    if (std::abs(position.x - end) >= Near || std::abs(position.y - start.y) >= Near) return;

    m_MoveToTarget = false;
    std::exchange(m_moveToLocationCallback, {})(); // whoever is called may send the camera on
}

void ZQCameraController::Glide(Camera& camera)
{
    Vec2 position = camera.GetNode().Position().xy();
    if (m_target)
    {
        const Vec2 target = m_target->Position().xy();
        position = m_CameraAni ? SmoothDamp(position, Inside(target), m_travelVelocity, 0.5f * Scale(), Clock::Delta())
                               : target;
    }
    camera.GetNode().SetPosition(CarriedOn(position, 0.1f * Scale()));
}

// What is left of the last pan, and the way back inside.
Vec2 ZQCameraController::CarriedOn(Vec2 position, float time)
{
    constexpr float Push = 0.06f; // units a second for each pixel that the finger was ahead
    m_CameraDir = SmoothDamp(m_CameraDir, {}, m_CameraDirVelocity, time, Clock::Delta());
    position -= m_CameraDir * Push * Clock::Delta();

    const Vec2 inside = Inside(position);
    if (!m_OutRect) return inside;
    if (position.x != inside.x) position.x = SmoothDamp(position.x, inside.x, m_returnVelocity.x, time, Clock::Delta());
    if (position.y != inside.y) position.y = SmoothDamp(position.y, inside.y, m_returnVelocity.y, time, Clock::Delta());
    return position;
}
