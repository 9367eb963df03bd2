#pragma once

struct PopupDataConfig;

// The gate of the automatic queue: the row's asset pack, its display limits and its policy.
namespace PopupSpecialConditionChecker
{
bool CheckPopupSpecialCondition(PopupDataConfig& row);
}

// The gate of the lists of icons.
namespace FloatConditionChecker
{
bool CheckFloatSpecialCondition(PopupDataConfig& row);
}
