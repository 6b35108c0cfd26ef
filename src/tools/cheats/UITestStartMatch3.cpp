#include <stdexcept>

#include "engine/base/Text.h"
#include "engine/canvas/TextField.h"
#include "flow/SceneLoader.h"
#include "game/Place.h"
#include "match3/levels/LevelLoadController.h"
#include "tools/cheats/LevelLists.h"
#include "ui/windows/UIPopupWindow.h"

namespace tools {

// Opens any level that there is. How far the player has come stays as it is.
class UITestStartMatch3 : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::Label> match3TypeText;
    engine::Ref<TestDropDown> match3TypeDropDown;
    engine::Ref<engine::Label> match3KeyText;
    engine::Ref<TestDropDown> match3KeyDropDown;
    engine::Ref<engine::TextField> match3LevelInput;

    void WhenStarted() override;
    void SetLevel();
    void StartMatch3();
};

FIELDS(UITestStartMatch3, match3TypeText, match3TypeDropDown, match3KeyText, match3KeyDropDown,
       match3LevelInput)
METHODS(UITestStartMatch3, StartMatch3)

void UITestStartMatch3::WhenStarted() {
    const LevelLists lists(match3::LevelLoadController::BalanceGroups());
    TestDropDownExtensions::SetOptions(*match3TypeDropDown, lists.Kinds(), *match3TypeText);
    TestDropDownExtensions::SetOptions(*match3KeyDropDown, lists.Keys(), *match3KeyText);
}

void UITestStartMatch3::SetLevel() {
    if (LevelLists::IsOpen(*match3TypeText, *match3KeyText)) {
        return;
    }
    const auto type = engine::ValueNamed<core::Match3Type>(match3TypeText->text);
    if (!type) {
        throw std::invalid_argument(match3TypeText->text + " is no kind of level");
    }
    game::Place::SetLevel({.type = *type,
                           .key = match3KeyText->text,
                           .number = engine::ParseNumber<int>(match3LevelInput->Text()).value_or(0),
                           .isTrial = true});
}

void UITestStartMatch3::StartMatch3() {
    SetLevel();
    flow::SceneLoader::Instance()->LoadMatch3();
}

}  // namespace tools
