#pragma once

#include "engine/base/Geometry.h"

#include <optional>
#include <string>
#include <vector>

// Typed text, on its way from the window or the headless driver to the text field that is being edited.
namespace TextInput
{
enum class Edit {
    Insert,  // `text` is final
    Compose, // `text` is what an input method is still working on; it replaces the last one, and empty ends it
    Backspace,
    Delete,
    Left,
    Right,
    Home,
    End
};
struct Event
{
    Edit edit;
    std::string text;
    int cursor = 0; // within a composition, in characters
};

// ---- for the field

// The window then shows the phone's keyboard, and keeps an input method's candidates beside this box (screen pixels).
void Start(const Rect& screenBox);
void Stop();
std::vector<Event> TakeEvents();

// ---- for the window

std::optional<Rect> Target(); // none while nobody wants text
void Send(Event event);       // dropped while nobody wants text
} // namespace TextInput
