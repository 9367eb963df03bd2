#pragma once

#include "engine/scene/ComponentClass.h"

#include <vector>

class InputBlock;

// The full-screen input blocker: while it is shown, neither pointer events nor the back key reach anything. Starts are not
// counted: the first stop ends them all, though no InputBlock. Within one function or coroutine, prefer an InputBlock.
class GlobalEventInterrupter final : public Component
{
public:
    static GlobalEventInterrupter* Instance();
    static void StarInterruptEvent();
    static void StopInterruptEvent();
    static bool IsEventInterrupted();

    void Created() override;
    void Update() override;

private:
    friend class InputBlock;
    void SetStarted(bool started);
    void Refresh();

    bool m_isStarted = false;
    std::vector<InputBlock*> m_blocks;
};

// Guard: touches and the back key are blocked while any of these lives, so a cancelled task can't leave the game locked.
// Guards nest, and StopInterruptEvent doesn't end them: don't hold one while awaiting a dialog that needs a tap. One that
// waits for what never comes ends by itself, after longer than any show lasts.
class InputBlock
{
public:
    InputBlock();
    ~InputBlock();
    InputBlock(const InputBlock&) = delete;
    InputBlock& operator=(const InputBlock&) = delete;

    // Disarms the guards that live now. For when a view is deactivated: it keeps its tasks, but its animations stand still.
    static void ReleaseAll();

private:
    friend class GlobalEventInterrupter;

    Ref<GlobalEventInterrupter> m_blocker;
    double m_secondsLeft = 20; // until it ends by itself
};

// The full-screen mask shown while the player pans a map, so that nothing under the pointer takes the pan for a tap.
class UIEventMask final : public Component
{
};

// Marks a screen that covers the map, whose camera then takes neither presses nor the mouse wheel.
class ZQCanvasEvent final : public Component
{
public:
    void Update() override;

    // asleep
    bool m_IsUIOverride() const { return m_isUIOverride; } // a pointer is over a UI element in this frame

private:
    bool m_isUIOverride = false;
};
