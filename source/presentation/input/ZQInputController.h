#pragma once

#include "engine/base/PlugList.h"
#include "engine/scene/ComponentClass.h"

#include <functional>
#include <vector>

class Camera;

// Whoever wants to know of the back key: dialogs, pages, the start screen.
class ZQEscapeListener
{
public:
    virtual ~ZQEscapeListener(); // leaves the stack by itself
    // True when the key was for this one and shall go no further.
    virtual bool OnEscapePressed() = 0;
};

// What moves a scene's camera under the player's finger.
class ZQCameraDriver
{
public:
    virtual ~ZQCameraDriver() = default;
    virtual void UpdateCamera(Camera* camera) = 0;
};

// Reads the player's hand once all else has been updated in a frame: lets the camera follow it, and brings the back key to
// the topmost screen that wants it.
class ZQInputController : public Component
{
public:
    static ZQInputController* Instance();

    void SetSCameraController(Component* controller);
    void UpdateInputControl(Camera* camera);
    static inline Hook<bool()> isPointerOnButton; // then the camera doesn't pan

    // ---- the back key; its listeners outlive scenes

    static void AddEscapeListener(ZQEscapeListener* listener); // once; on top
    static void RemoveEscapeListener(ZQEscapeListener* listener);
    static void ClearBackSpaceListener();
    static void DispatchEscapePressedEvent(); // also for phones that report the key themselves
    // True while the key must be ignored: a scene is loading, a lesson is on screen.
    using OnCheckEvent = std::function<bool()>;
    static void SetOnCheckEvent(OnCheckEvent check);
    static inline Hook<bool()> isEscapeBlocked; // beside the check above
    static inline Hook<void()> hideTips;        // the key also closes tooltips

    // Keeps the back key off for as long as it lives. Several may.
    class KeyOff
    {
    public:
        KeyOff();
        ~KeyOff();
        KeyOff(const KeyOff&) = delete;
        KeyOff& operator=(const KeyOff&) = delete;
    };
    static bool EscapeEventEnable();

    void Created() override;
    void LateUpdate() override;

protected:
    Ref<Component> m_SCameraController;

private:
    Ref<Camera> m_CachedCamera;
};
