#pragma once

#include "asleep/testers/ZQStatusReadout.h"
#include "engine/scene/ComponentClass.h"

#include <memory>

// A debug overlay with the frame rate and the memory in use, as numbers and graphs (Assets/Duviriz/Debug/Prefab/status.prefab).
// The released game never opens it.
class ZQStatus final : public Component
{
public:
    static void Describe(Description<ZQStatus>& is);

    void Created() override;
    void Update() override;

private:
    template <class Readout>
    void AddReadout(Ref<Node>& image, Ref<Node>& text, const char* imageName);

    // Found by their names where the template doesn't name them.
    Ref<Node> m_FPSImage, m_FPSText, m_MemAllocatedImage, m_MemAllocatedText, m_MemHeapImage, m_MemHeapText;
    std::vector<std::unique_ptr<ZQStatusReadout>> m_readouts;
};
