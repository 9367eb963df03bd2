#pragma once

#include "engine/scene/ComponentClass.h"

class ZQ_Device;
class ZQ_MonoDeviceTool;

// The holder of a device in the kitchen. At the start of a level it builds the device's look for its upgrade level, and gives
// the device one slot for each slot view that the look shows.
class ZQ_MonoDevice final : public Component
{
public:
    static void Describe(Description<ZQ_MonoDevice>& is);

    int Id = 0;
    bool ShowLockObject = false; // shows the locked look when the run lacks the device

    void CheckID(); // takes a missing id from the node's name
    void BindData(ZQ_Device& device);
    void Init();
    void ShowUnlock();
    static bool CanShowTool(const ZQ_MonoDeviceTool* tool, int lv);

    // Links the press animation of its slots to another device. All devices must have been built.
    void BindAnimation();
    void ClearBindAnimation();

private:
    Node& Build(const Node& look, int lv);

    Ref<ZQ_Device> m_Device;
    std::vector<Ref<ZQ_MonoDeviceTool>> m_Tools;
};
