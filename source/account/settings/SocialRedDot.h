#pragma once

#include "engine/scene/ComponentClass.h"

// Shows its node, a red dot that draws the player to the settings' social page, while a reward waits there and the page hasn't
// been opened in this run of the game.
class SocialRedDot final : public Component
{
public:
    static void UpdateAll();
    static void MarkPageSeen();

    void UpdateView();
    void Created() override { UpdateView(); }
};
