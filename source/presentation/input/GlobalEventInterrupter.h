#pragma once

#include "engine/scene/ComponentClass.h"

// A sheet of glass over the whole screen: while it is there, no finger reaches anything. Shown twice it is still one sheet,
// and the first who takes it away takes it away for all.
class GlobalEventInterrupter final : public Component
{
public:
    static GlobalEventInterrupter* Instance();
    static void StarInterruptEvent();
    static void StopInterruptEvent();
    static bool IsEventInterrupted();

    void Created() override;
};

// The sheet that lies under the finger while the player pans the map, so that nothing below takes the pan for a tap.
class UIEventMask final : public Component
{
};

// Marks a screen over which the map must not be moved.
class ZQCanvasEvent final : public Component
{
public:
    bool m_IsUIOverride() const { return m_isUIOverride; } // a finger is on a button or dialog in this frame
    void Update() override;

private:
    bool m_isUIOverride = false;
};
