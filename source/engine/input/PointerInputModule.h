#pragma once

#include "engine/input/EventSystem.h"
#include "engine/input/Input.h"

#include <map>

// Keeps a record of every finger and mouse button: what it is over, and whether it has begun to drag. When to press,
// release and click is up to the module that stands on it.
class PointerInputModule : public InputModule
{
public:
    void DeactivateModule() override { ClearSelection(); }
    bool IsOverCanvas(int id) const; // a finger (its id) or a mouse button
    // The question "is a finger on a button or dialog?", for the module at work.
    static bool IsAnyOverCanvas();
    // This finger does something else now: what it has pressed is let go of, as if the finger had slid off.
    static void CancelPress(int id);

    static constexpr int MouseLeft = -1, MouseRight = -2, MouseMiddle = -3;

protected:
    PointerEvent& RecordOf(const Input::Touch& touch);
    PointerEvent& RecordOf(Input::Button button);
    void Drop(const PointerEvent& pointer) { m_pointers.erase(pointer.id); }
    std::vector<PointerEvent> TakePointers(); // forgets them all

    void Hover(PointerEvent& pointer, Node* entered); // leaves and enters, with all parents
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
