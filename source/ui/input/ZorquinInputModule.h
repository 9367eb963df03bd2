#pragma once

#include "engine/input/PointerInputModule.h"
#include "engine/scene/ComponentClass.h"

#include <string>

// Turns touches, the mouse and keys into events: press, click, drag, drop, scroll and navigation. Touch masks get a press
// before the button below them does, and the mouse wheel before the list.
class ZorquinInputModule final : public PointerInputModule
{
public:
    static void Describe(Description<ZorquinInputModule>& is);

    float inputActionsPerSecond = 10;
    float repeatDelay = 0.5f;
    bool forceModuleActive = false;
    // Navigation is bound to the keyboard by these names. An unknown name switches that input off.
    std::string horizontalAxis = "Horizontal", verticalAxis = "Vertical";
    std::string submitButton = "Submit", cancelButton = "Cancel";

    enum class InputMode { Mouse, Buttons };
    bool ShouldIgnoreEventsOnNoFocus() const { return true; }

    void UpdateModule() override;
    bool ShouldActivateModule() const override;
    void ActivateModule() override;
    void Process() override;

    // asleep
    InputMode inputMode() const { return InputMode::Mouse; }
    bool& allowActivationOnMobileDevice() { return forceModuleActive; }
    bool ForceAutoSelect() const { return false; } // hovering never selects

private:
    bool IgnoresEvents() const { return !Input::HasFocus() && ShouldIgnoreEventsOnNoFocus(); }
    Vec2 RawAxes() const;

    bool ProcessTouches();
    void ProcessMouseEvent();
    void Press(PointerEvent& pointer, bool isTouch);
    void Release(PointerEvent& pointer);
    void ReleaseTouch(PointerEvent& pointer);
    void Withdraw(PointerEvent& pointer);
    void ReleaseMouse(PointerEvent& pointer);

    bool SendUpdateEventToSelectedObject();
    bool SendMoveEventToSelectedObject();
    void SendSubmitEventToSelectedObject();

    Vec2 m_mousePosition, m_lastMousePosition;
    double m_prevActionTime = 0;
    Vec2 m_lastMoveVector;
    int m_consecutiveMoveCount = 0;
};
