#pragma once

#include "engine/drawing/Painter.h"

#include <benchmark/benchmark.h>

// Takes the batches as a GPU would: the pages are loaded, but no time goes into rasterising.
class NoPainter final : public Painter
{
public:
    void Begin(int, int, Color) override {}
    void Draw(const Batch& batch) override { benchmark::DoNotOptimize(batch.vertices.data()); }
    void End() override {}
};
