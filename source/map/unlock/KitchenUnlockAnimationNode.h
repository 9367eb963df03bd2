#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "presentation/input/ZQInputController.h"

// The effect before a new kitchen's dialog: a key opens a padlock. It fills the screen, and swallows the back key.
class KitchenUnlockAnimationNode final : public Component, public ZQEscapeListener
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/KitchenUnlockAnimationNode.prefab";
    static Task<> ShowAnimation(); // completes when it is gone; at once without its template

    bool OnEscapePressed() override { return true; }
    void Created() override { ZQInputController::AddEscapeListener(this); }
    void Started() override { Play(); }
    void Destroyed() override { ZQInputController::RemoveEscapeListener(this); }

private:
    static constexpr const char *ANI_ID_SHOW = "Show", *Unlocks = "kitchen_unlock";

    Task<> Play();
};
