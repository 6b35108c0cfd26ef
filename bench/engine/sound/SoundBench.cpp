/*
 * Times how the samples of the library's sounds are made, and a step of the mixer with 32 looping
 * sounds.
 */
#include <benchmark/benchmark.h>

#include "engine/data/Content.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundLibrary.h"

namespace engine {

static void MakeSamples(benchmark::State& state, bool tunes) {
    SoundLibrary::AddFolder(Content::DefaultRoot() / "shared/sounds");
    for (auto _ : state) {
        for (const Sound* sound : SoundLibrary::All()) {
            // One pass renders either the effects or the tunes, so the time is for the whole kind
            // and not for one sound.
            if (sound->isTune == tunes) {
                benchmark::DoNotOptimize(sound->Render());
            }
        }
    }
}
BENCHMARK_CAPTURE(MakeSamples, AllEffects, false)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(MakeSamples, AllTunes, true)->Unit(benchmark::kMillisecond);

static void StepOf32Sounds(benchmark::State& state) {
    Sound sound{.name = "rain", .length = 1};
    Mixer::Reset();
    for (int i = 0; i < 32; ++i) {
        Mixer::Play(&sound, {.loops = true});
    }
    for (auto _ : state) {
        Mixer::Step();
    }
    // The mixer is shared and was given the address of a local sound, so it is emptied before that
    // sound goes.
    Mixer::Reset();
}
BENCHMARK(StepOf32Sounds);

}  // namespace engine
