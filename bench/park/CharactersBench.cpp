/*
 * Times a park full of walking characters: a step of their world, and the painting of it. Crowd
 * creates them all at one point, and its Step() sends on whoever stands still before it steps the
 * world, so the walking never dies down.
 */
#include <benchmark/benchmark.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Format.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Painter.h"
#include "engine/scene/World.h"
#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"

namespace park {

// A full park: all of them walk, from place to place.
struct Crowd {
    explicit Crowd(int count) {
        assets::AssetBundlesLoader::LoadShippedBundles();
        engine::Assets::Get<engine::Template>("park:parts/Figures")->Make();
        for (int i = 0; i < count; ++i) {
            Characters::CreateCharacterInstanceInScene("Sami", engine::Format("visitor {0}", i),
                                                       Characters::FindPoint("Sami", "fountain"), 0,
                                                       Characters::Idle::Off);
        }
    }

    void Step() {
        int next = 0;
        for (BaseCharacter* each : Characters::GetAllCharacters()) {
            ++next;
            if (!each->MovementController->IsMoving) {
                constexpr const char* Places[] = {"gate", "cafe", "west", "south", "post", "east"};
                each->MovementController->SetIgnoreWaypoints(true);
                // The position in the list and the number of orders so far choose the place. When
                // all stand at the first step, the first goes to 2 % 6, "west", the second to 4 %
                // 6, "post", and the third to 6 % 6, "gate", so neighbours part ways.
                each->MovementController->MoveToTarget(Places[(next + ++sent) % 6], 1.5f, 0);
            }
        }
        world.Step();
    }

    engine::World world;
    int sent = 0;
};

void StepWithCharacters(benchmark::State& state) {
    Crowd crowd(static_cast<int>(state.range(0)));
    for (auto _ : state) {
        crowd.Step();
    }
}
// The empty park gives the cost of the world itself, to set against that of 60 characters.
BENCHMARK(StepWithCharacters)->Arg(0)->Arg(60)->Unit(benchmark::kMicrosecond);

void PaintCharacters(benchmark::State& state) {
    Crowd crowd(static_cast<int>(state.range(0)));
    crowd.world.Create("eye").Add<engine::Camera>().halfHeight = 1000;
    // Sends everyone off once. After that the world stands still, so each iteration paints the
    // same moment.
    crowd.Step();
    engine::DrawList list;
    for (auto _ : state) {
        list.Clear();
        engine::PaintWorld(crowd.world, list);
    }
}
BENCHMARK(PaintCharacters)->Arg(60)->Unit(benchmark::kMicrosecond);

}  // namespace park
