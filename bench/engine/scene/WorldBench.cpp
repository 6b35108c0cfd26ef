/*
 * Times a step of the world by what its objects do: nothing, a small EachStep, or a routine that
 * wakes and waits again. One more benchmark copies and destroys a tree of objects. FillWorld puts
 * the objects in and takes a first step before the timing.
 */
#include <benchmark/benchmark.h>

#include "engine/scene/Routine.h"
#include "engine/scene/World.h"

namespace engine {

// It has no EachStep, so a world full of these shows what their mere presence costs. Doze() never
// ends: once started, it goes on for as long as the component is there.
class Resting : public Component {
    REFLECTED(Component)

    Routine Doze() {
        while (true) {
            co_await NextStep();
        }
    }
};

class Busy : public Component {
    REFLECTED(Component)
    int steps = 0;
    void EachStep() override { ++steps; }
};

FIELDS(Resting)
FIELDS(Busy)

template <class T>
void FillWorld(World& world, std::int64_t count) {
    for (std::int64_t i = 0; i < count; ++i) {
        world.Create("object").Add<T>();
    }
    world.Step();
}

void StepWithRestingObjects(benchmark::State& state) {
    World world;
    FillWorld<Resting>(world, state.range(0));
    for (auto _ : state) {
        world.Step();
    }
}
BENCHMARK(StepWithRestingObjects)->Arg(0)->Arg(10000);

void StepWithBusyObjects(benchmark::State& state) {
    World world;
    FillWorld<Busy>(world, state.range(0));
    for (auto _ : state) {
        world.Step();
    }
}
BENCHMARK(StepWithBusyObjects)->Arg(1000);

void StepWithRoutines(benchmark::State& state) {
    World world;
    FillWorld<Resting>(world, state.range(0));
    for (Resting* resting : world.All<Resting>()) {
        resting->Doze().Start();
    }
    for (auto _ : state) {
        world.Step();
    }
}
BENCHMARK(StepWithRoutines)->Arg(1000);

void CopyTree(benchmark::State& state) {
    World world;
    SceneObject& tree = world.Create("tree");
    for (int i = 0; i < 100; ++i) {
        world.Create("leaf", &tree).Add<Resting>();
    }
    for (auto _ : state) {
        // The copy goes in the same iteration, so the world doesn't grow from one to the next.
        world.Clone(tree).Destroy();
        world.Step();
    }
}
BENCHMARK(CopyTree);

}  // namespace engine
