#pragma once

#include "engine/scene/ComponentClass.h"

// Shows the server's time. Like all of the testers' nodes, it removes itself in the released game.
class GMDebugNetTime final : public Component
{
public:
    void Started() override;
    void Update() override;

private:
    void ShowTime();

    float tick = 0; // seconds until it reads the clock again
};

// Shows the device's MAC address.
class GMTextDebugDeviceId final : public Component
{
public:
    void Started() override;
};
