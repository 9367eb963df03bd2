/*
 * Queues text events between the window and the field being edited, and accepts them only from
 * Start until Stop.
 */
#include "engine/input/TextInput.h"

#include <utility>

namespace
{
std::optional<Rect> textTarget;
std::vector<TextInput::Event> textEvents;
} // namespace

void TextInput::Start(const Rect& screenBox) { textTarget = screenBox; }

void TextInput::Stop()
{
    textTarget.reset();
    // What was typed for this field must not reach the next one.
    textEvents.clear();
}

std::vector<TextInput::Event> TextInput::TakeEvents() { return std::exchange(textEvents, {}); }
std::optional<Rect> TextInput::Target() { return textTarget; }

void TextInput::Send(Event event)
{
    if (textTarget) textEvents.push_back(std::move(event));
}
