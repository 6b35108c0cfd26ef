#include "park/stalls/UIBuildPanel.h"

#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "park/camera/CameraController.h"
#include "park/stalls/BuildManager.h"
#include "tests/flow/WholeGame.h"

namespace park {

using engine::Input;

class UIBuildPanelTest : public flow::WholeGame {};

// Another window opens while a finger carries the stall: it isn't bought, and the park can be
// moved.
TEST_F(UIBuildPanelTest, WhateverClosesItEndsThePlacing) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    game.Wait(1);
    BuildManager& stalls = *BuildManager::Instance();
    stalls.StartBuild(*stalls.GetItemById("ice"));
    ASSERT_TRUE(stalls.buildMode);
    game.Wait(3);

    CameraController& camera = *CameraController::Instance();
    const engine::Vec3 middle =
        stalls.businessBuilding->Object().WorldPosition() + engine::Vec3(0, 60, 0);
    Input::Press(engine::Camera::Main()->ToScreen(middle));
    engine::World::Current().Steps(3);
    ASSERT_TRUE(camera.IsFreezed);
    ui::UIMainController::Instance()->AutoCloseAllWindow();
    EXPECT_FALSE(ui::Window<UIBuildPanel>()->IsWindowVisible());
    EXPECT_FALSE(camera.IsFreezed);
    EXPECT_FALSE(stalls.buildMode);
    EXPECT_FALSE(stalls.businessBuilding);
    EXPECT_FALSE(stalls.GetItemById("ice")->IsBuilt());
}

}  // namespace park
