/*
 * Times a step of the world while tweens, clips or particles run in it, and the start of a tween
 * by itself. Each benchmark fills a World before its loop. What it puts there repeats or is
 * renewed, so the load stays much the same however many iterations the library chooses.
 */
#include <benchmark/benchmark.h>

#include "engine/data/Content.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/ClipReader.h"
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"
#include "engine/scene/World.h"

namespace engine {

static void StepWithTweens(benchmark::State& state) {
    World world;
    for (int i = 0; i < state.range(); ++i) {
        SceneObject& object = world.Create("moved");
        // Endless, since a tween that came to its end would leave the later iterations with less
        // to do.
        Tween::Move(object, {100, 100}, 1).SetEndless(Loop::BackAndForth);
    }
    world.Steps(10);
    for (auto _ : state) {
        world.Step();
    }
}
BENCHMARK(StepWithTweens)->Arg(200)->Unit(benchmark::kMicrosecond);

static void StartTween(benchmark::State& state) {
    World world;
    SceneObject& object = world.Create("moved");
    for (auto _ : state) {
        Tween::Move(object, {100, 100}, 0.1f).SetEase(Ease::OutBack);
        if (state.iterations() % 100 == 0) {
            world.Steps(7);
        }
    }
}
BENCHMARK(StartTween);

static void StepWithClips(benchmark::State& state) {
    World world;
    // Marked as a loop, so the players are still busy after any number of steps. The scale starts
    // and ends at 1, with 1.1 halfway.
    Outline outline = ParseOutline(
        "idle: loop\n  scale: 1 at 0, 1.1 at 0.5, 1 at 1\n  turn: 5 at 0, 0 at 1", "bench.clips");
    std::unique_ptr<Clips> clips = ClipReader(outline).Read();
    for (int i = 0; i < state.range(); ++i) {
        ClipPlayer& player = world.Create("piece").Add<ClipPlayer>();
        player.clips = {clips.get()};
        player.Play("idle");
    }
    for (auto _ : state) {
        world.Step();
    }
}
BENCHMARK(StepWithClips)->Arg(160)->Unit(benchmark::kMicrosecond);

// 300 in the air all the time: a step, and a step with the quads of all.
static void StepWithParticles(benchmark::State& state) {
    Content::Open(Content::DefaultRoot());
    for (const std::string& bundle : Content::Bundles()) {
        Pictures::AddFolder(*Content::FolderOf(bundle));
    }
    World world;
    Particles& particles = world.Create("sparks").Add<Particles>();
    particles.pictures = {"spark", "effects/star"};
    particles.rate = 300;
    particles.loop = true;
    // Each pair is a moment of the life, from 0 to 1, and the value there: the size is 0 at birth,
    // full after a fifth of the life and half at the end.
    particles.colourInLife.alphas = {{0, 1}, {1, 0}};
    particles.sizeInLife = {{0, 0}, {0.2f, 1}, {1, 0.5f}};
    // The particles come bit by bit, so the air has to fill before the timing begins.
    world.Steps(120);
    DrawList list;
    for (auto _ : state) {
        world.Step();
        if (state.range()) {
            list.Clear();
            // Painted directly and not through PaintWorld, so the difference between the two
            // arguments is the cost of these quads alone.
            particles.Paint({.list = list});
        }
    }
    state.counters["particles"] = static_cast<double>(particles.all.size());
}
BENCHMARK(StepWithParticles)->ArgName("painted")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

}  // namespace engine
