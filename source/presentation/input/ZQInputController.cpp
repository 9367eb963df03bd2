#include "presentation/input/ZQInputController.h"

#include "engine/base/Log.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "presentation/input/GlobalEventInterrupter.h"

namespace
{
Ref<ZQInputController> inputController;
std::vector<ZQEscapeListener*> escapeListeners; // the last one is on top
ZQInputController::OnCheckEvent onCheckEvent;
int keysOff = 0;
} // namespace

REGISTER_COMPONENT(ZQInputController);

ZQEscapeListener::~ZQEscapeListener() { std::erase(escapeListeners, this); }

ZQInputController* ZQInputController::Instance()
{
    if (!inputController) inputController = Scene::Current().Find<ZQInputController>(Node::Which::All);
    return inputController;
}

void ZQInputController::Created() { inputController = this; }
void ZQInputController::SetSCameraController(Component* controller) { m_SCameraController = controller; }

void ZQInputController::UpdateInputControl(Camera* camera)
{
    auto* driver = dynamic_cast<ZQCameraDriver*>(m_SCameraController.Get());
    if (driver && m_SCameraController->IsActive()) driver->UpdateCamera(camera); // else its map waits behind a level
}

void ZQInputController::LateUpdate()
{
    Camera* camera = Camera::Main();
    if (!camera && !m_CachedCamera) m_CachedCamera = Scene::Current().Find<Camera>();
    if (!camera) camera = m_CachedCamera;
    if (!camera) return Log::Error("Not found Camera in ZQInputController!");
    UpdateInputControl(camera);
    if (Input::IsReleased(Input::Key::Back)) DispatchEscapePressedEvent();
}

// ---- the back key

ZQInputController::KeyOff::KeyOff() { keysOff++; }
ZQInputController::KeyOff::~KeyOff() { keysOff--; }
bool ZQInputController::EscapeEventEnable() { return keysOff == 0; }

void ZQInputController::AddEscapeListener(ZQEscapeListener* listener)
{
    const bool isKnown = std::find(escapeListeners.begin(), escapeListeners.end(), listener) != escapeListeners.end();
    if (!isKnown) escapeListeners.push_back(listener);
}

void ZQInputController::RemoveEscapeListener(ZQEscapeListener* listener) { std::erase(escapeListeners, listener); }
void ZQInputController::ClearBackSpaceListener() { escapeListeners.clear(); }
void ZQInputController::SetOnCheckEvent(OnCheckEvent check) { onCheckEvent = std::move(check); }

void ZQInputController::DispatchEscapePressedEvent()
{
    if (!EscapeEventEnable() || escapeListeners.empty() || (onCheckEvent && onCheckEvent())) return;
    if (GlobalEventInterrupter::IsEventInterrupted() || isEscapeBlocked()) return;
    hideTips();

    const std::vector<ZQEscapeListener*> listeners = escapeListeners;
    for (auto listener = listeners.rbegin(); listener != listeners.rend(); ++listener)
    {
        // One that declined may have taken another one with it.
        if (std::find(escapeListeners.begin(), escapeListeners.end(), *listener) == escapeListeners.end()) continue;
        const auto* component = dynamic_cast<const Component*>(*listener);
        if (component && !component->GetNode().IsActive()) continue;
        if ((*listener)->OnEscapePressed()) return;
    }
}
