#pragma once

#include "engine/input/Handlers.h"
#include "engine/scene/ComponentClass.h"

#include <vector>

class InputBlock;

// The full-screen input blocker: while it is shown, neither pointer events nor the back key reach anything. But a tap hurries
// the show that the player waits for: game time runs faster until the block ends. Starts are not counted, so the first stop ends
// the block for every feature. Within one function or coroutine, prefer an InputBlock, or a ShowBlock.
class GlobalEventInterrupter final : public Component, public PointerDownHandler
{
public:
    static GlobalEventInterrupter* Instance();
    static void StarInterruptEvent();
    static void StopInterruptEvent();
    static bool IsEventInterrupted();
    static bool IsHurried();

    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void Update() override;
    void OnPointerDown(PointerEvent&) override;

private:
    friend class InputBlock;
    void SetStarted(bool started);
    void Refresh();
    float NextPace() const;

    bool m_isStarted = false, m_isHurried = false;
    double m_shownAt = 0;
    std::vector<InputBlock*> m_blocks;
};

// Guard: touches and the back key are blocked while any of these lives, so a cancelled task can't leave the game locked.
// Guards nest, and StopInterruptEvent doesn't end them: don't hold one while awaiting a dialog that needs a tap. One that
// waits for what never comes ends by itself, after longer than any show lasts.
class InputBlock
{
public:
    InputBlock() : InputBlock(/*isShow=*/false) {}
    ~InputBlock();
    InputBlock(const InputBlock&) = delete;
    InputBlock& operator=(const InputBlock&) = delete;

    // Disarms the guards that live now. For when a view is deactivated: it keeps its tasks, but its animations stand still.
    static void ReleaseAll();

protected:
    explicit InputBlock(bool isShow);

private:
    friend class GlobalEventInterrupter;

    Ref<GlobalEventInterrupter> m_blocker;
    double m_secondsLeft = 20; // of frames, at most
    bool m_isShow;
};

// For what the game shows by itself after a level, rather than in answer to the player's moves. When much of it comes in a row,
// it goes ever faster: the fourth gift is no longer news, and the next level waits.
class ShowBlock final : public InputBlock
{
public:
    ShowBlock() : InputBlock(/*isShow=*/true) {}
};

// The full-screen mask shown while the player pans a map, so that nothing under the pointer takes the pan for a tap.
class UIEventMask final : public Component
{
};

// Marks a screen during which the map camera starts no press and doesn't zoom.
class ZQCanvasEvent final : public Component
{
public:
    void Update() override;

    // asleep
    bool m_IsUIOverride() const { return m_isUIOverride; } // a pointer is over a UI element in this frame

private:
    bool m_isUIOverride = false;
};
