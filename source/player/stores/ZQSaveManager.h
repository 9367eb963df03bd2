#pragma once

#include "engine/scene/Component.h"

// Looks after the player's files when he leaves. What he owns is in them already: only when he left is written down now.
class ZQSaveManager final : public Component
{
public:
    static void Start(); // for the whole game

    void AppQuits() override;
    void AppPaused(bool paused) override;
    void AppFocused(bool focused) override; // others hear "OnApplicationFocus"

    static inline bool CanUpdateExitTime = false; // not before the player has seen the map
};
