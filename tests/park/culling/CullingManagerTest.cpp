#include "park/culling/CullingManager.h"

#include <gmock/gmock.h>

#include "engine/scene/World.h"
#include "park/culling/CullingGroupItem.h"

namespace park {

class CullingManagerTest : public testing::Test {
protected:
    CullingManagerTest() {
        camera.halfHeight = 540;
        auto& manager = world.Create("culling").Add<CullingManager>();
        manager.targetCamera = &camera;
        CullingBoundsGroup group;
        group.groupName = "pond";
        for (float x : {2000.f, 2600.f}) {
            auto& bound = world.Create("bound").Add<CullingBound>();
            bound.position = {x, 0};
            bound.radius = 100;
            group.bounds.emplace_back(&bound);
        }
        group.gameObjects.emplace_back(&reeds);
        manager.cullingBoundsGroups.push_back(group);
        duck.Add<CullingGroupItem>().groupName = "pond";
        world.Step();
    }

    void LookAt(float x) {
        camera.Object().SetPosition({x, 0, 0});
        world.Step();
    }

    engine::World world;
    engine::Camera& camera = world.Create("eye").Add<engine::Camera>();
    engine::SceneObject& reeds = world.Create("reeds");
    engine::SceneObject& duck = world.Create("duck");
};

TEST_F(CullingManagerTest, SwitchesOffWhatNobodySees) {
    struct Case {
        float lookAt;
        bool isOn;
    };
    EXPECT_FALSE(duck.IsOn());
    for (const Case& one : {Case{0, false},
                            {930, false},
                            {950, true},   // the first place comes into view
                            {3000, true},  // only the second one is left
                            {3700, false}}) {
        LookAt(one.lookAt);
        EXPECT_EQ(reeds.IsOn(), one.isOn) << one.lookAt;
        EXPECT_EQ(duck.IsOn(), one.isOn) << one.lookAt;
    }
}

TEST_F(CullingManagerTest, LeavesAloneWhoHasLeftTheGroup) {
    duck.Get<CullingGroupItem>()->DisableCulling();
    EXPECT_TRUE(duck.IsOn());
    LookAt(2000);
    LookAt(0);
    EXPECT_TRUE(duck.IsOn());
    EXPECT_FALSE(reeds.IsOn());
    CullingManager::Instance()->TurnOff();
    EXPECT_TRUE(reeds.IsOn());
}

}  // namespace park
