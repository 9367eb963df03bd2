#pragma once

#include "asleep/testers/ZQStatusGraph.h"
#include "engine/ui/Text.h"

#include <array>

// A number that is measured twice a second, with a graph of the last half minute.
class ZQStatusReadout
{
public:
    ZQStatusReadout(ZQStatusGraph& graph, Text* text);
    virtual ~ZQStatusReadout() = default;
    virtual void Update() = 0; // every frame

protected:
    static constexpr double m_UpdateInterval = 0.5;

    // Keeps a sample; the graph shows all of them, the oldest first, as parts of `scale`.
    void Show(int sample, float scale, const std::string& text);
    double SecondsSinceSample() const;

    const Ref<ZQStatusGraph> m_LinkedShader;

private:
    static constexpr int m_SamplesCapacity = 60;

    const Ref<Text> m_Text;
    std::array<int, m_SamplesCapacity> m_Samples{};
    int m_Index = 0;           // where the next sample goes
    int m_FPSSamplesCount = 0; // held so far
    double m_LastInterval;     // when the last sample was taken
};

class ZQStatusFPS final : public ZQStatusReadout
{
public:
    ZQStatusFPS(ZQStatusGraph& graph, Text* text);
    void Update() override;

private:
    int m_Frames = 0;        // since the last sample
    int m_FramesAvgTick = 0; // samples in the sum
    double m_FramesAvg = 0;  // their sum
};

// The graph's scale grows with the memory in use.
class ZQStatusMemory : public ZQStatusReadout
{
public:
    void Update() override;

protected:
    struct Limits
    {
        const char* format;
        std::size_t (*measure)();
        int m_MaxMemory, m_WarnMemory, m_CurrentMaxMemory, m_CurrentMaxMemoryIncrese; // megabytes
    };
    ZQStatusMemory(ZQStatusGraph& graph, Text* text, const Limits& limits);

private:
    Limits m_limits;
};

class ZQStatusMemoryAllocated final : public ZQStatusMemory
{
public:
    ZQStatusMemoryAllocated(ZQStatusGraph& graph, Text* text);
};

class ZQStatusMemoryHeap final : public ZQStatusMemory
{
public:
    ZQStatusMemoryHeap(ZQStatusGraph& graph, Text* text);
};
