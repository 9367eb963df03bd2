#pragma once

#include "engine/base/PlugList.h"

class ZQUILangText;

// Names the running level in a popup.
namespace LevelTitle
{
// The number that an event shows for its running level. Members are named after a LevelType.
inline PlugList<std::function<int()>> eventLevels;

struct Texts
{
    int ofMap = 0;   // takes the level's number on the map, and its star
    int ofEvent = 0; // takes the event's number
};
void Show(ZQUILangText& label, Texts texts);
} // namespace LevelTitle
