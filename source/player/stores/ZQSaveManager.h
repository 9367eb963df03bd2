#pragma once

#include "engine/scene/Component.h"

// Records the exit time when the app is paused or quits, and closes the stores on quit. Otherwise every write is in its file at
// once, unless the disk is full or read-only: then this tries again every few seconds.
class ZQSaveManager final : public Component
{
public:
    static void Start(); // creates the one instance, which lives as long as the game

    void Update() override;
    void Destroyed() override { CanUpdateExitTime = false; }
    void AppQuits() override;
    void AppPaused(bool paused) override;
    void AppFocused(bool focused) override; // raises GameEvents::OnApplicationFocus

    static inline bool CanUpdateExitTime = false; // set on the first map entry

private:
    double m_nextTry = 0;
};
