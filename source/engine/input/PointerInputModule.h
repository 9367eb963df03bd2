#pragma once

#include "engine/input/EventSystem.h"
#include "engine/input/Input.h"

#include <map>

// Tracks each finger and mouse button: what it hovers over, and whether it drags. The derived module decides when to
// press, release and click.
class PointerInputModule : public InputModule
{
public:
    void DeactivateModule() override { ClearSelection(); }
    // Whether the current module has any pointer over a canvas.
    static bool IsAnyOverCanvas();
    // Cancels this pointer's press, as if it had slid off.
    static void CancelPress(int id);

    static constexpr int MouseLeft = -1, MouseRight = -2, MouseMiddle = -3;

protected:
    PointerEvent& RecordOf(const Input::Touch& touch);
    PointerEvent& RecordOf(Input::Button button);
    void Drop(const PointerEvent& pointer) { m_pointers.erase(pointer.id); }
    std::vector<PointerEvent> TakePointers(); // forgets them all

    void Hover(PointerEvent& pointer, Node* entered); // sends exit and enter events, to all parents too
    void ProcessMove(PointerEvent& pointer) { Hover(pointer, pointer.hit); }
    void ProcessDrag(PointerEvent& pointer);
    void DeselectIfOther(const PointerEvent& pointer);
    void ClearSelection();

private:
    struct Record
    {
        PointerEvent event;
        bool isOnCanvas = false;
    };
    PointerEvent& UpdatePointer(int id, Vec2 position, bool pressed, bool released, bool touchesNothing);

    std::map<int, Record> m_pointers;
};
