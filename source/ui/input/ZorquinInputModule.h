#pragma once

#include "engine/input/PointerInputModule.h"
#include "engine/scene/ComponentClass.h"

// Decides what fingers, mouse and keys mean: which button is pressed, what is clicked, what is dropped where. Touch masks
// hear of a press before the button below them does.
class ZorquinInputModule final : public PointerInputModule
{
public:
    static void Describe(Description<ZorquinInputModule>& is);

    float inputActionsPerSecond = 10;
    float repeatDelay = 0.5f;
    bool forceModuleActive = false;

    Node* FocusedObject() const { return m_focused; } // under the mouse

    void UpdateModule() override;
    bool ShouldActivateModule() const override;
    void ActivateModule() override;
    void Process() override;

private:
    bool ProcessTouches();
    void ProcessMouse();
    void Press(PointerEvent& pointer, bool isTouch);
    void Release(PointerEvent& pointer, Node* over);
    void ReleaseTouch(PointerEvent& pointer);
    void ReleaseMouse(PointerEvent& pointer, Node* over);

    bool SendUpdateToSelected();
    bool SendMoveToSelected();
    void SendSubmitToSelected();

    Vec2 m_mousePosition, m_lastMousePosition;
    Ref<Node> m_focused;

    double m_prevActionTime = 0;
    Vec2 m_lastMoveVector;
    int m_consecutiveMoveCount = 0;
};
