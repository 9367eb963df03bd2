#pragma once

#include <string>

// Raises a screen or a message by name, to be looked at where the game itself doesn't show it yet. Every registered dialog
// can be shown, and the overlays that say something: toast, toast-black, toast-blue, toast-purple, message, question,
// character, wait. False when there is none of that name.
bool Show(const std::string& name, const std::string& text);
