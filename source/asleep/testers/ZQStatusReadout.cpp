/*
 * Measures the frame rate and the memory in use, and turns them into text and graph values. Each
 * Update returns early until half a second has passed since the last sample, then calls Show,
 * which stores the sample and restarts that time. The derived classes set the graph's threshold,
 * and the memory ones also adapt its scale.
 */
#include "asleep/testers/ZQStatusReadout.h"

#include "engine/system/Memory.h"
#include "engine/time/Clock.h"

namespace
{
constexpr float SmoothFrames = 45, MostFrames = 90; // a second
}

ZQStatusReadout::ZQStatusReadout(ZQStatusGraph& graph, Text* text)
    : m_LinkedShader(&graph), m_Text(text), m_LastInterval(Clock::Now())
{
    // Show writes by index and never resizes, so the graph needs its full room from the start.
    graph.GraphValues.resize(m_SamplesCapacity);
}

double ZQStatusReadout::SecondsSinceSample() const { return Clock::Now() - m_LastInterval; }

void ZQStatusReadout::Show(int sample, float scale, const std::string& text)
{
    m_Samples[m_Index] = sample;
    m_Index = (m_Index + 1) % m_SamplesCapacity;
    m_FPSSamplesCount = std::min(m_FPSSamplesCount + 1, m_SamplesCapacity);
    m_LastInterval = Clock::Now();

    if (m_Text) m_Text->SetText(text);
    if (!m_LinkedShader) return;
    // In a full ring the next slot to overwrite holds the oldest sample: after 61 samples m_Index
    // is 1, slot 0 has the newest and slot 1 the oldest.
    const int oldest = m_FPSSamplesCount == m_SamplesCapacity ? m_Index : 0;
    // All samples are divided anew, because the scale may have grown since they were taken.
    for (int i = 0; i < m_FPSSamplesCount; i++)
        m_LinkedShader->GraphValues[i] = static_cast<float>(m_Samples[(oldest + i) % m_SamplesCapacity]) / scale;
    m_LinkedShader->GraphValues_Length = m_FPSSamplesCount;
}

ZQStatusFPS::ZQStatusFPS(ZQStatusGraph& graph, Text* text) : ZQStatusReadout(graph, text)
{
    graph.IsHighGood = true;
    graph.GoodThreshold = SmoothFrames / MostFrames;
}

void ZQStatusFPS::Update()
{
    // Counted before the early return, so that no frame is missed between samples.
    m_Frames++;
    const double seconds = SecondsSinceSample();
    if (seconds < m_UpdateInterval) return;

    // Cuts the rate to one decimal and restarts the count: 31 frames in 0.52 seconds give 59.6.
    const double rate = std::trunc(std::exchange(m_Frames, 0) * 10 / seconds) / 10;
    m_FramesAvg += rate;
    m_FramesAvgTick++;
    if (m_LinkedShader) m_LinkedShader->Average = static_cast<float>(std::trunc(m_FramesAvg / m_FramesAvgTick) / 100);
    Show(static_cast<int>(rate), MostFrames, Format("FPS:{0}", static_cast<int>(rate)));
}

ZQStatusMemory::ZQStatusMemory(ZQStatusGraph& graph, Text* text, const Limits& limits)
    : ZQStatusReadout(graph, text), m_limits(limits)
{
}

void ZQStatusMemory::Update()
{
    constexpr float FullAt = 0.6f; // of the scale
    constexpr std::size_t Megabyte = 1 << 20;
    if (SecondsSinceSample() < m_UpdateInterval) return;

    const int sample = static_cast<int>(m_limits.measure() / Megabyte);
    int& scale = m_limits.m_CurrentMaxMemory;
    // Grows by one step a sample, and never shrinks. With a scale and step of 64, a steady 200 MB
    // takes five samples to reach 384, where 60 percent is 230.4 and the growth stops.
    if (scale < m_limits.m_MaxMemory && FullAt * static_cast<float>(scale) < static_cast<float>(sample))
        scale = std::min(scale + m_limits.m_CurrentMaxMemoryIncrese, m_limits.m_MaxMemory);
    // The warning level is fixed in megabytes, so its place moves with the scale. On a small scale
    // it lies above 1, and every column counts as good.
    if (m_LinkedShader)
        m_LinkedShader->GoodThreshold = static_cast<float>(m_limits.m_WarnMemory) / static_cast<float>(scale);
    Show(sample, static_cast<float>(scale), Format(m_limits.format, sample));
}

ZQStatusMemoryAllocated::ZQStatusMemoryAllocated(ZQStatusGraph& graph, Text* text)
    : ZQStatusMemory(graph, text, {"Ram:{0}MB", Memory::Resident, 1720, 1024, 64, 64})
{
}

ZQStatusMemoryHeap::ZQStatusMemoryHeap(ZQStatusGraph& graph, Text* text)
    : ZQStatusMemory(graph, text, {"Heap:{0}MB", Memory::Heap, 256, 160, 16, 16})
{
}
