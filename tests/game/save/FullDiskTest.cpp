#include "engine/input/Input.h"
#include "game/save/StorageController.h"
#include "tests/flow/WholeGame.h"
#include "ui/windows/UILostConnectionPopup.h"
#include "ui/windows/UIMainController.h"

namespace flow {

using FullDisk = WholeGame;

TEST_F(FullDisk, IsToldUntilItIsReadAndThePlayerPlaysOn) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    game::DeviceSaves().FinishWriting();
    std::filesystem::remove(folder / "phone/data.json");
    std::filesystem::create_directories(folder / "phone/data.json/in the way");

    auto isTold = [] {
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::Yes);
        return StepUntil([] { return ui::Window<ui::UILostConnectionPopup>()->IsSeen(); }, 3);
    };
    EXPECT_TRUE(isTold());
    ui::UIMainController::Instance()->CloseAllOverBaseScreen();  // as the next scene does
    game.Wait(1);
    EXPECT_TRUE(isTold());
    engine::Input::PressKey("Escape");
    game.Wait(1);
    EXPECT_FALSE(isTold());
}

}  // namespace flow
