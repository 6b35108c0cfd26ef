#include "tools/editor/popup/CreatorMatch3Runner.h"

#include "core/util/InvokeHelper.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "match3/board/FieldAssistant.h"
#include "match3/hud/HUDController.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/view/FieldCamera.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "tools/testing/BaseTestObject.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using match3::HUDController;
using match3::LevelLoadController;
using match3::SessionAssistant;

FIELDS(CreatorMatch3Runner)
METHODS(CreatorMatch3Runner, OpenCreator)

// Neither its beginning nor its end.
static bool IsPlayed() {
    return SessionAssistant::HasMain() && SessionAssistant::IsPlaying() &&
           SessionAssistant::IsFieldShown() && SessionAssistant::Logic() &&
           !SessionAssistant::Logic()->IsFinished();
}

void CreatorMatch3Runner::OpenCreator() {
    if (!onTheWay.IsRunning() && !ui::Window<CreatorPopup>()->IsWindowVisible()) {
        onTheWay = OpenCreatorRoutine().Start();
    }
}

engine::Routine CreatorMatch3Runner::OpenCreatorRoutine() {
    ui::UIMainController::Instance()->CloseAllOverBaseScreen();
    if (!game::Place::IsLevel()) {
        game::Place::ToLevel(game::LevelLines::Instance()->Next());
    }
    co_await engine::Until(IsPlayed);
    SessionAssistant::Main().EndSession();
    HUDController::HideHUD();
    co_await engine::NextStep();
    OpenPopup(*ui::Window<CreatorPopup>());
}

void CreatorMatch3Runner::OpenPopup(CreatorPopup& popup) {
    popup.ShowCloseButton();
    popup.PreventWindowEscape(false);
    popup.OpenPopup([this](const core::PopupCallbackParameters&) { OpenMatch3(); });
    popup.OpenData(*LevelLoadController::playedLevelData);
}

void CreatorMatch3Runner::OpenMatch3() {
    onTheWay = OpenMatch3Routine().Start();
}

engine::Routine CreatorMatch3Runner::OpenMatch3Routine() {
    match3::FieldAssistant::RemoveField();
    co_await engine::NextStep();
    const settings::LevelBalance* balance = SessionAssistant::Level().Balance();
    constexpr int UsualMoves = 50;
    LevelLoadController::LoadLevel(
        *ui::Window<CreatorPopup>()->targetData,
        balance ? *balance : settings::LevelBalance{.steps = UsualMoves});
    core::InvokeHelper::Invoke(LevelLoadController::LevelSetupRoutine());
}

// Leads into the editor.
class CreatorMatch3RunnerButton : public BaseTestObject {
    REFLECTED(BaseTestObject)

    // Without one it is always there.
    engine::Ref<engine::SceneObject> shownOverLevels;

    void EachStep() override {
        if (shownOverLevels) {
            const bool isCovered = ui::UIMainController::Instance()->GetLastWindow();
            shownOverLevels->SetActive(IsPlayed() && !isCovered);
        }
    }

    void OnButtonClick() {
        if (isTest) {
            CreatorMatch3Runner::main->OpenCreator();
        }
    }
};
FIELDS(CreatorMatch3RunnerButton, shownOverLevels)
METHODS(CreatorMatch3RunnerButton, OnButtonClick)

}  // namespace tools
