/*
 * Sets up the overlay's three read-outs and updates them every frame. Created pairs each graph
 * with its text and builds a read-out only where the needed nodes exist, so a template may leave
 * some out. The read-outs then do their own timing.
 */
#include "asleep/testers/ZQStatus.h"

void ZQStatus::Describe(Description<ZQStatus>& is)
{
    is.Field("fps-image", &ZQStatus::m_FPSImage);
    is.Field("fps-text", &ZQStatus::m_FPSText);
    is.Field("allocated-image", &ZQStatus::m_MemAllocatedImage);
    is.Field("allocated-text", &ZQStatus::m_MemAllocatedText);
    is.Field("heap-image", &ZQStatus::m_MemHeapImage);
    is.Field("heap-text", &ZQStatus::m_MemHeapText);
}
REGISTER_COMPONENT(ZQStatus);

void ZQStatus::Created()
{
    AddReadout<ZQStatusFPS>(m_FPSImage, m_FPSText, "FPSImage");
    AddReadout<ZQStatusMemoryAllocated>(m_MemAllocatedImage, m_MemAllocatedText, "RamAllocImage");
    AddReadout<ZQStatusMemoryHeap>(m_MemHeapImage, m_MemHeapText, "RamHeapImage");
}

// A node set by the template wins over one found by name. Without a graph there is no read-out;
// without a text node only the frame rate is still shown, as a graph alone.
template <class Readout>
void ZQStatus::AddReadout(Ref<Node>& image, Ref<Node>& text, const char* imageName)
{
    if (!image) image = GetNode().Find(imageName);
    if (!text && image) text = image->Find("Text");
    auto* graph = image ? image->Get<ZQStatusGraph>() : nullptr;
    if (graph && (text || std::same_as<Readout, ZQStatusFPS>))
        m_readouts.push_back(std::make_unique<Readout>(*graph, text ? text->Get<Text>() : nullptr));
}

void ZQStatus::Update()
{
    for (const auto& readout : m_readouts) readout->Update();
}
