#pragma once

#include "engine/scene/ComponentClass.h"

// The full-screen input blocker: while it is shown, neither pointer events nor the back key reach anything. Starts are not
// counted, so the first stop ends the block for every feature.
class GlobalEventInterrupter final : public Component
{
public:
    static GlobalEventInterrupter* Instance();
    static void StarInterruptEvent();
    static void StopInterruptEvent();
    static bool IsEventInterrupted();

    void Created() override;
};

// The full-screen mask shown while the player pans a map, so that nothing under the pointer takes the pan for a tap.
class UIEventMask final : public Component
{
};

// Marks a screen during which the map camera starts no press and doesn't zoom.
class ZQCanvasEvent final : public Component
{
public:
    bool m_IsUIOverride() const { return m_isUIOverride; } // a pointer is over a UI element in this frame
    void Update() override;

private:
    bool m_isUIOverride = false;
};
