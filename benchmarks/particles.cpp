// The step of a UI emitter, without drawing. The mark: 2,000 particles in under 0.2 ms.

#include "FrameTime.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "ui/particles/ZQUIParticle.h"

#include <benchmark/benchmark.h>

namespace
{
// Plays 120 frames, or two seconds, before the timing, so that the emitter has filled up from
// empty.
void SteadyParticles(benchmark::State& state, const char* xml)
{
    Scene scene;
    const auto& emitter = *Template::Parse("effect.prefab", xml)->Instantiate().Get<UIParticleEmitter>();
    for (int frame = 0; frame < 120; frame++) scene.Frame(FrameTime);
    for (auto _ : state) scene.Frame(FrameTime);
    // Read after the loop. It tells whether the rate in the XML really led to the number of
    // particles that the mark is about.
    state.counters["particles"] = emitter.particleCount();
}
BENCHMARK_CAPTURE(SteadyParticles, ZQUIParticle, "<emitter size='100,100' rate='2030'/>")
    ->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(SteadyParticles, ZQ_UIParticleRenderer, "<simple-emitter size='100,100' rate='2000'/>")
    ->Unit(benchmark::kMicrosecond);
} // namespace
