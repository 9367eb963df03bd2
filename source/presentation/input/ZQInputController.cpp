/*
 * Hands a camera to the attached driver after the frame's updates, then offers a released back key
 * to the listener stack. The stack, the check and the KeyOff token sit in one shared state, so the
 * static back key methods work without a controller; only AddListener asks for one. A press has to
 * pass the global conditions first, and then goes from the newest listener to the oldest until one
 * returns true.
 */
#include "presentation/input/ZQInputController.h"

#include "engine/base/Log.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "presentation/SceneInstance.h"
#include "presentation/input/GlobalEventInterrupter.h"

namespace
{
struct BackKeyState
{
    using Stack = std::vector<ZQEscapeListener*>; // the last one is on top
    // Shared so that a listener's weak pointer can tell in its destructor whether the stack still
    // exists.
    std::shared_ptr<Stack> stack = std::make_shared<Stack>();
    ZQInputController::OnCheckEvent check;
    std::shared_ptr<void> offToken = std::make_shared<char>(); // every KeyOff holds a copy

    bool Has(ZQEscapeListener* listener) const { return std::ranges::find(*stack, listener) != stack->end(); }
};
BackKeyState& BackKey() { return Singletons::The<BackKeyState>(); }

bool IsHiddenListener(const ZQEscapeListener* listener)
{
    const auto* component = dynamic_cast<const Component*>(listener);
    return component && (component->IsDestroyed() || !component->GetNode().IsActive());
}
} // namespace

REGISTER_COMPONENT(ZQInputController);

ZQInputController* ZQInputController::Instance() { return FindSceneInstance<ZQInputController>(); }
void ZQInputController::Created() { SceneInstance<ZQInputController>() = this; }
void ZQInputController::SetSCameraController(Component* controller) { m_SCameraController = controller; }

void ZQInputController::UpdateInputControl(Camera* camera)
{
    // Null when nothing is attached or when the component is no ZQCameraDriver; neither counts as
    // an error.
    auto* driver = dynamic_cast<ZQCameraDriver*>(m_SCameraController.Get());
    if (driver && m_SCameraController->IsActive()) driver->UpdateCamera(camera); // a map is inactive during a level
}

void ZQInputController::LateUpdate()
{
    Camera* camera = Camera::Main();
    if (!camera && !m_CachedCamera) m_CachedCamera = Scene::Current().Find<Camera>();
    if (!camera) camera = m_CachedCamera;
    // Returns before the back key is polled, so without a camera this update doesn't dispatch it.
    if (!camera) return Log::Error("Not found Camera in ZQInputController!");
    UpdateInputControl(camera);
    EscapeEventUpdate();
}

// ---- the back key

ZQEscapeListener::~ZQEscapeListener()
{
    if (const auto stack = m_stack.lock()) std::erase(*stack, this);
}

ZQInputController::KeyOff::KeyOff() : m_token(BackKey().offToken) {}
// The state itself holds one reference: with two KeyOffs alive the count is 3, and it is back at 1
// when both are gone.
bool ZQInputController::EscapeEventEnable() { return BackKey().offToken.use_count() == 1; }

void ZQInputController::AddEscapeListener(ZQEscapeListener* listener)
{
    if (BackKey().Has(listener)) return;
    BackKey().stack->push_back(listener);
    listener->m_stack = BackKey().stack;
}

void ZQInputController::RemoveEscapeListener(ZQEscapeListener* listener) { std::erase(*BackKey().stack, listener); }
void ZQInputController::ClearBackSpaceListener() { BackKey().stack->clear(); }
void ZQInputController::SetOnCheckEvent(OnCheckEvent check) { BackKey().check = std::move(check); }

void ZQInputController::AddListener(ZQEscapeListener* listener)
{
    if (Instance()) AddEscapeListener(listener);
}

void ZQInputController::EscapeEventUpdate()
{
    if (Input::IsReleased(Input::Key::Back)) DispatchEscapePressedEvent();
}

void ZQInputController::DispatchEscapePressedEvent()
{
    const BackKeyState& key = BackKey();
    if (!EscapeEventEnable() || key.stack->empty() || (key.check && key.check())) return;
    if (GlobalEventInterrupter::IsEventInterrupted() || isEscapeBlocked()) return;
    hideTips();

    // A copy, because a listener that declines the key may still remove others.
    const std::vector<ZQEscapeListener*> topFirst(key.stack->rbegin(), key.stack->rend());
    // Has must come first: a listener called earlier may have destroyed this one, and the two
    // tests after it dereference the pointer.
    for (ZQEscapeListener* listener : topFirst)
        if (key.Has(listener) && !IsHiddenListener(listener) && listener->OnEscapePressed()) return;
}
