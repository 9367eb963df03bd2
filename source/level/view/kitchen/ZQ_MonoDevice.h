#pragma once

#include "engine/scene/ComponentClass.h"

class ZQ_Device;

// The place of a device in the kitchen. When a level starts, it builds the look that the device has at its level, and with
// it the device's slots: what a player sees is what there is.
class ZQ_MonoDevice final : public Component
{
public:
    static void Describe(Description<ZQ_MonoDevice>& is);

    int Id() const; // else the node's name tells it

    // With a device of this run; without one it is hidden, or shown locked.
    void Init(ZQ_Device* device);
    // What moves when its slots are tapped; once all devices are there.
    void BindAnimation();

private:
    Node& Build(const Node& look, int lv);
    void ShowUnlock();

    int m_id = 0;
    bool ShowLockObject = false;
    Ref<ZQ_Device> m_Device;
};
