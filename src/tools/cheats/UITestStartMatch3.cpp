#include "flow/SceneLoader.h"
#include "game/Place.h"
#include "game/Trial.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "tools/cheats/LevelChoiceWindow.h"
#include "tools/editor/popup/CreatorMatch3Runner.h"
#include "ui/windows/UIMainController.h"

namespace tools {

// Opens any level that there is. What the player has and how far he is stays as it was.
class UITestStartMatch3 : public LevelChoiceWindow {
    REFLECTED(LevelChoiceWindow)

    engine::Ref<engine::SceneObject> noLevel;  // seen when there isn't the one that was asked for

    void WhenStarted() override { OfferLines(match3::LevelLoadController::BalanceGroups()); }
    void StartMatch3();
    void EditMatch3();
};

FIELDS(UITestStartMatch3, noLevel)
METHODS(UITestStartMatch3, StartMatch3, EditMatch3)

void UITestStartMatch3::StartMatch3() {
    const game::PlayedLevel level = ChosenLevel().value_or(game::Place::Level());
    noLevel->SetActive(!IsThere(level));
    if (!noLevel->IsOn()) {
        ui::UIMainController::Instance()->CloseAllOverBaseScreen();
        game::Trial::Begin(level);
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
