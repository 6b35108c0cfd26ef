/*
 * Times a frame, step and painting, of a park with 60 things in three cases: in view, out of view,
 * and out of view but in a culling group. A culling manager watches one round bound through the
 * camera, and the things join its group by name. The last two cases differ in nothing but the
 * group, so their difference is what it saves.
 */
#include <benchmark/benchmark.h>

#include "engine/data/Content.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/World.h"
#include "park/camera/CameraController.h"
#include "park/culling/CullingGroupItem.h"

namespace park {

// A frame of a park with many things, seen or out of sight. There those of a group rest.
static void StepAndPaintThings(benchmark::State& state, float lookAt, bool inGroup) {
    constexpr int Things = 60;
    std::filesystem::path bundle = engine::Content::DefaultRoot() / "park";
    engine::Content::AddBundle(bundle);
    engine::Pictures::AddFolder(bundle);

    engine::World world;
    engine::SceneObject& eye = world.Create("eye");
    auto& camera = eye.Add<engine::Camera>();
    eye.Add<CameraController>();
    auto& manager = world.Create("culling").Add<CullingManager>();
    manager.targetCamera = &camera;
    CullingBoundsGroup group;
    group.groupName = "things";
    auto& bound = world.Create("bound").Add<CullingBound>();
    bound.radius = 500;
    group.bounds.emplace_back(&bound);
    // The vector takes a copy, so the group must have its name and bound by now.
    manager.cullingBoundsGroups.push_back(group);
    for (int i = 0; i < Things; ++i) {
        engine::SceneObject& thing = world.Create("thing");
        // From -300 to 290 across and from -150 to 150 in height, well within the radius of 500: i
        // = 8 is at (-220, -100).
        thing.SetPosition({i * 10.f - 300, i % 7 * 50.f - 150, 0});
        auto& picture = thing.Add<engine::SpriteRenderer>();
        picture.picture = "park:tree-apple";
        picture.unit = 2;
        if (inGroup) {
            thing.Add<CullingGroupItem>().groupName = "things";
        }
    }
    CameraController::Instance()->LockCameraRect(false);
    CameraController::Instance()->MoveCameraToPosition({lookAt, 0}, 1000);
    // Lets the camera's move and the culling take effect before the timing.
    world.Steps(5);

    engine::DrawList list;
    for (auto _ : state) {
        world.Step();
        list.Clear();
        PaintWorld(world, list);
    }
}
BENCHMARK_CAPTURE(StepAndPaintThings, Seen, 0, true);
BENCHMARK_CAPTURE(StepAndPaintThings, OutOfSight, 5000, false);
BENCHMARK_CAPTURE(StepAndPaintThings, Resting, 5000, true);

}  // namespace park
