#include "rewards/SceneObjectExtensions.h"

#include <gmock/gmock.h>

#include "engine/scene/World.h"

namespace rewards {

using engine::SceneObject;
using engine::Vec3;

TEST(SceneObjectExtensions, RewardsFlyInAnArc) {
    engine::World world;
    SceneObject& start = world.Create("start");
    SceneObject& counter = world.Create("counter");
    SceneObject& gift = world.Create("gift");
    start.SetPosition({0, 10});
    gift.SetPosition({0, 10});
    counter.SetPosition({10, 0});
    SceneObjectExtensions::FlyToPoint(gift, start, counter, 1, engine::PathKind::Linear);
    Vec3 highest;
    for (int step = 0; step < 60; ++step) {
        world.Step();
        highest = std::max(highest, gift.Position(), [](Vec3 a, Vec3 b) { return a.y < b.y; });
    }
    EXPECT_LT(Distance(highest, {4.2545f, 14.2545f}), 0.5f);
    EXPECT_EQ(gift.Position(), Vec3(10, 0));
}

}  // namespace rewards
