/*
 * Late in each frame, passes the camera to the registered camera driver and offers a released back
 * key to the listeners from the top of their stack down. Several vetoes come before the listeners:
 * living KeyOff objects, the check event, blocked input, a loading display and the added blockers.
 * The stack and the vetoes are shared by the whole file and don't belong to the component, so they
 * outlast it; the driver and the fallback camera are its own.
 */
#include "presentation/ZQInputController.h"

#include "engine/base/Log.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "presentation/GlobalEventInterrupter.h"
#include "ui/tips/OperationLoading.h"

namespace
{
Ref<ZQInputController> instance;
std::vector<ZQEscapeListener*> escapeListeners; // the last one is on top
ZQInputController::OnCheckEvent onCheckEvent;
std::vector<ZQInputController::OnCheckEvent> blockers;
std::function<void()> hideTip;
// A count rather than a flag, so that KeyOff objects can overlap: the key works again when the
// last one is gone.
int keysOff = 0;
} // namespace

static const RegisteredComponent<ZQInputController> registered("ZQInputController");

// Without this the stack would keep a pointer to a destroyed listener.
ZQEscapeListener::~ZQEscapeListener() { std::erase(escapeListeners, this); }

ZQInputController* ZQInputController::Instance()
{
    // Covers a call before Created has run, or after the last instance was destroyed; the result
    // is null if the scene has none.
    if (!instance) instance = Scene::Current().Find<ZQInputController>(Node::Which::All);
    return instance;
}

void ZQInputController::Created() { instance = this; }
void ZQInputController::SetSCameraController(Component* controller) { m_SCameraController = controller; }

void ZQInputController::UpdateInputControl(Camera* camera)
{
    // Controllers that aren't a ZQCameraDriver, or a missing one, give null here and are skipped.
    auto* driver = dynamic_cast<ZQCameraDriver*>(m_SCameraController.Get());
    if (driver && m_SCameraController->IsActive()) driver->UpdateCamera(camera); // else its map waits behind a level
}

void ZQInputController::LateUpdate()
{
    Camera* camera = Camera::Main();
    // The scene is searched only while there is neither a main camera nor a cached one; a main
    // camera that appears later takes precedence again.
    if (!camera && !m_CachedCamera) m_CachedCamera = Scene::Current().Find<Camera>();
    if (!camera) camera = m_CachedCamera;
    if (!camera) return Log::Error("Not found Camera in ZQInputController!");
    // Reached only with a camera, so in a frame without one the back key isn't handled either.
    UpdateInputControl(camera);
    if (Input::IsReleased(Input::Key::Back)) DispatchEscapePressedEvent();
}

// ---- the back key

ZQInputController::KeyOff::KeyOff() { keysOff++; }
ZQInputController::KeyOff::~KeyOff() { keysOff--; }
bool ZQInputController::EscapeEventEnable() { return keysOff == 0; }

void ZQInputController::AddEscapeListener(ZQEscapeListener* listener)
{
    // A listener that is added again keeps its place and doesn't move to the top.
    const bool isKnown = std::find(escapeListeners.begin(), escapeListeners.end(), listener) != escapeListeners.end();
    if (!isKnown) escapeListeners.push_back(listener);
}

void ZQInputController::RemoveEscapeListener(ZQEscapeListener* listener) { std::erase(escapeListeners, listener); }
void ZQInputController::ClearBackSpaceListener() { escapeListeners.clear(); }
void ZQInputController::SetOnCheckEvent(OnCheckEvent check) { onCheckEvent = std::move(check); }
void ZQInputController::AddBlocker(OnCheckEvent isBlocked) { blockers.push_back(std::move(isBlocked)); }
void ZQInputController::SetTipHider(std::function<void()> hide) { hideTip = std::move(hide); }

void ZQInputController::DispatchEscapePressedEvent()
{
    if (!EscapeEventEnable() || escapeListeners.empty() || (onCheckEvent && onCheckEvent())) return;
    const auto isBlocked = [](const OnCheckEvent& blocks) { return blocks(); };
    if (GlobalEventInterrupter::IsEventInterrupted() || OperationLoading::IsShown() ||
        std::any_of(blockers.begin(), blockers.end(), isBlocked))
        return;
    // Comes after the vetoes, so a blocked key press leaves the tip alone.
    if (hideTip) hideTip();

    // Works on a copy because OnEscapePressed may add or remove listeners, which would invalidate
    // the iterators. One added meanwhile isn't asked about this key press.
    const std::vector<ZQEscapeListener*> listeners = escapeListeners;
    for (auto listener = listeners.rbegin(); listener != listeners.rend(); ++listener)
    {
        // One that declined may have taken another one with it.
        if (std::find(escapeListeners.begin(), escapeListeners.end(), *listener) == escapeListeners.end()) continue;
        const auto* component = dynamic_cast<const Component*>(*listener);
        // A component on an inactive node is passed over but keeps its place in the stack; a
        // listener that is no component has no such test.
        if (component && !component->GetNode().IsActive()) continue;
        // True means that the key press is used up; false offers it to the next listener below.
        if ((*listener)->OnEscapePressed()) return;
    }
}
