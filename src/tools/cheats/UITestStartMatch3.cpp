#include "flow/SceneLoader.h"
#include "game/Place.h"
#include "match3/levels/LevelLoadController.h"
#include "tools/cheats/LevelChoiceWindow.h"
#include "tools/editor/popup/CreatorMatch3Runner.h"
#include "ui/windows/UIMainController.h"

namespace tools {

// Opens any level that there is. How far the player has come stays as it is.
class UITestStartMatch3 : public LevelChoiceWindow {
    REFLECTED(LevelChoiceWindow)

    engine::Ref<engine::SceneObject> noLevel;  // seen when there isn't the one that was asked for

    void WhenStarted() override { OfferLines(match3::LevelLoadController::BalanceGroups()); }
    void SetLevel();
    void StartMatch3();
    void EditMatch3();
};

FIELDS(UITestStartMatch3, noLevel)
METHODS(UITestStartMatch3, StartMatch3, EditMatch3)

void UITestStartMatch3::SetLevel() {
    if (std::optional<game::PlayedLevel> level = ChosenLevel()) {
        level->isTrial = true;
        game::Place::SetLevel(*level);
    }
}

void UITestStartMatch3::StartMatch3() {
    SetLevel();
    noLevel->SetActive(!IsThere(game::Place::Level()));
    if (!noLevel->IsOn()) {
        ui::UIMainController::Instance()->CloseAllOverBaseScreen();
        flow::SceneLoader::Instance()->LoadMatch3();
    }
}

void UITestStartMatch3::EditMatch3() {
    StartMatch3();
    if (!noLevel->IsOn()) {
        CreatorMatch3Runner::main->OpenCreator();
    }
}

}  // namespace tools
