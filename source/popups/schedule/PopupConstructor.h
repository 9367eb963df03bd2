#pragma once

#include "engine/time/Task.h"

struct PopupDataConfig;

namespace PopupConstructor
{
// Opens a row's popup through its policy, and binds it to the row. False when nothing has opened; an error is logged.
// `isAutoPopupAction` is false for a tap on the row's icon.
Task<bool> ShowPackPopup(PopupDataConfig& config, bool isAutoPopupAction);
} // namespace PopupConstructor
