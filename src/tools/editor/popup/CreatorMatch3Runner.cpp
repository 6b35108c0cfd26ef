#include "tools/editor/popup/CreatorMatch3Runner.h"

#include "core/util/InvokeHelper.h"
#include "engine/data/SameValue.h"
#include "flow/SceneLoader.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "game/Trial.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/view/FieldCamera.h"
#include "match3/board/FieldAssistant.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/moves/SessionAssistant.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "tools/testing/BaseTestObject.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using levelscreen::HUDController;
using match3::LevelLoadController;
using match3::SessionAssistant;

FIELDS(CreatorMatch3Runner)
METHODS(CreatorMatch3Runner, OpenCreator)

// One that is played or was lost, but neither its beginning nor what follows when it was won.
static bool IsLevelOpen() {
    if (!SessionAssistant::HasMain() || !SessionAssistant::Logic()) {
        return false;
    }
    const bool isGone = match3::FieldAssistant::Main().Width() == 0;
    return (SessionAssistant::IsFieldShown() || isGone) && !SessionAssistant::Logic()->IsFinished();
}

static bool IsInPark() {
    return game::Place::IsPark() && !game::Place::IsLevel() && !game::Place::IsBetweenBoth();
}

void CreatorMatch3Runner::OpenCreator() {
    if (!onTheWay.IsRunning() && !ui::Window<CreatorPopup>()->IsWindowVisible()) {
        onTheWay = OpenCreatorRoutine().Start();
    }
}

engine::Routine CreatorMatch3Runner::OpenCreatorRoutine() {
    if (!game::Place::IsBetweenBoth()) {
        ui::UIMainController::Instance()->CloseAllOverBaseScreen();
    }
    // A level that has ended leads to the park.
    co_await engine::Until([] { return IsLevelOpen() || IsInPark(); });
    if (!IsLevelOpen()) {
        game::Trial::Begin(edited.number > 0 ? edited : game::LevelLines::Instance()->Next());
        flow::SceneLoader::Instance()->LoadMatch3();
        co_await engine::Until(IsLevelOpen);
    }
    edited = SessionAssistant::Level();
    game::Trial::Begin(edited);
    SessionAssistant::Main().EndSession();
    HUDController::HideHUD();
    HUDController::HideInventory();
    HUDController::HideAllAlice();
    if (levelscreen::FieldCamera* camera = levelscreen::FieldCamera::Instance()) {
        camera->ShowField();  // a lost level has slid away
    }
    co_await engine::NextStep();
    OpenPopup(*ui::Window<CreatorPopup>());
}

void CreatorMatch3Runner::OpenPopup(CreatorPopup& popup) {
    popup.ShowCloseButton();
    popup.PreventWindowEscape(false);
    popup.OpenPopup([this](const core::PopupCallbackParameters&) { OpenMatch3(); });
    match3::LevelData& played = *LevelLoadController::played.file;
    popup.OpenData(played);
    if (!engine::SameValue(popup.targetData->levelData, played.levelData)) {
        popup.ShowTooltip("Not saved yet: the park still plays the file");
    }
}

void CreatorMatch3Runner::OpenMatch3() {
    onTheWay = OpenMatch3Routine().Start();
}

engine::Routine CreatorMatch3Runner::OpenMatch3Routine() {
    auto& popup = *ui::Window<CreatorPopup>();
    popup.inspectPopup->EndEdit();  // what is being changed counts
    match3::FieldAssistant::RemoveField();
    co_await engine::NextStep();
    const game::PlayedLevel& opened = game::Place::Level();  // in the editor, perhaps
    if (opened.number != edited.number || opened.type != edited.type || opened.key != edited.key) {
        edited = opened;
    }
    game::Trial::Begin(edited);
    LevelLoadController::LoadLevel(*popup.targetData);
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
            shownOverLevels->SetActive(IsLevelOpen() && !isCovered);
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
