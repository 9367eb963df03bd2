#pragma once

#include <string_view>
#include <vector>

// Markers on a component's fields and functions, for an editor that shows them in its inspector. The game never reads
// them, and has no editor of its own.

// When a button may be pressed.
enum class EButtonEnableMode { Always = 0, Editor = 1, Playmode = 2 };

// ---- what the editor draws in a special way
struct ZQSpecialCaseDrawerAttribute
{
};
struct ZQDropdownMenuAttribute : ZQSpecialCaseDrawerAttribute
{
    std::string_view Label;
    std::vector<std::string_view> DropdownMenus;
    std::string_view ConditionCallbackMethod, Tip;
    int DropdownmenuSelected = 0;
};
struct ZQEditorButtonAttribute : ZQSpecialCaseDrawerAttribute
{
    std::string_view Text, Tip;
    EButtonEnableMode SelectedEnableMode = EButtonEnableMode::Always;
};
struct ZQEditorButtonConditionAttribute : ZQSpecialCaseDrawerAttribute
{
    std::string_view ConditionCallbackMethod, Tip, Text;
};

// ---- what it writes beside a field
struct ZQMetaAttribute
{
};
struct ZQBoxGroupAttribute : ZQMetaAttribute
{
    std::string_view Name;
};
struct ZQLabelAttribute : ZQMetaAttribute
{
    std::string_view Label;
};
struct ZQHeaderAttribute
{
    std::string_view Name;
};
