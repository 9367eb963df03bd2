#pragma once

#include "engine/base/PlugList.h"
#include "engine/scene/ComponentClass.h"

#include <functional>
#include <memory>
#include <vector>

class Camera;

// A screen that handles the back key: a dialog, a page, the start screen.
class ZQEscapeListener
{
public:
    virtual ~ZQEscapeListener(); // removes itself from the stack
    // True consumes the key, so that the listeners below don't get it.
    virtual bool OnEscapePressed() = 0;

private:
    friend class ZQInputController;
    std::weak_ptr<std::vector<ZQEscapeListener*>> m_stack; // weak, because a listener may outlive the game
};

// The interface through which an input controller drives a camera controller.
class ZQCameraDriver
{
public:
    virtual ~ZQCameraDriver() = default;
    virtual void UpdateCamera(Camera* camera) = 0;
};

// Runs after all updates of a frame: drives the scene's camera controller, and dispatches the back key down a stack of
// listeners.
class ZQInputController : public Component
{
public:
    static ZQInputController* Instance(); // the one created last, subclasses included

    void SetSCameraController(Component* controller); // a ZQCameraDriver
    void UpdateInputControl(Camera* camera);
    static inline Hook<bool()> isPointerOnButton; // the camera doesn't pan meanwhile

    // ---- the back key. The stack is shared by all controllers and outlives scenes.

    static void AddEscapeListener(ZQEscapeListener* listener); // on top; one that is in the stack keeps its place
    static void RemoveEscapeListener(ZQEscapeListener* listener);
    static void ClearBackSpaceListener();
    // AddEscapeListener, but only if the scene has a controller.
    static void AddListener(ZQEscapeListener* listener);

    static void EscapeEventUpdate();          // dispatches the key if it was released in this frame
    static void DispatchEscapePressedEvent(); // also called when the phone reports the key

    using OnCheckEvent = std::function<bool()>; // true swallows the key
    static inline Hook<bool()> isEscapeBlocked; // by a wait overlay or a tutorial step
    static inline Hook<void()> hideTips;        // the key also closes tooltips

    // Guard: the back key is ignored while any of these lives.
    class KeyOff
    {
    public:
        KeyOff();
        KeyOff(const KeyOff&) = delete;
        KeyOff& operator=(const KeyOff&) = delete;

    private:
        std::shared_ptr<void> m_token;
    };
    static bool EscapeEventEnable(); // no KeyOff lives

    void Created() override;
    void LateUpdate() override;

    // asleep
    static void RemoveListener(ZQEscapeListener* listener);
    static void ClearAllListener();
    static void SetOnCheckEvent(OnCheckEvent check);

private:
    Ref<Component> m_SCameraController;
    Ref<Camera> m_CachedCamera;
};
