#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/canvas/TextField.h"
#include "engine/data/FieldText.h"
#include "engine/data/SameValue.h"
#include "game/Place.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "tools/editor/files/LevelFiles.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "tools/testing/PlayerProgress.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using core::Match3Type;
using match3::LevelLoadController;

// Opens a level of the game by its line, of a kind and with a key, and its number there. Until the
// designer is back in the park, he has come that far on this line.
class UIOpenLevelTool : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::TextField> match3TypeText;
    engine::Ref<engine::TextField> match3KeyText;
    engine::Ref<engine::TextField> match3LevelInput;

    // Yes: shows the level that was played last.
    void OnClick(bool value);
    void SetLevel();

    void WhenStarted() override;
    void WhenEnabled() override { OnClick(true); }
};
FIELDS(UIOpenLevelTool, match3TypeText, match3KeyText, match3LevelInput)
METHODS(UIOpenLevelTool, SetLevel)

void UIOpenLevelTool::WhenStarted() {
    for (const engine::Ref<engine::TextField>& input :
         {match3TypeText, match3KeyText, match3LevelInput}) {
        input->beginsAnew = true;
    }
}

void UIOpenLevelTool::OnClick(bool value) {
    if (value) {
        match3TypeText->SetText(engine::NameOf(LevelLoadController::Match3Type));
        match3KeyText->SetText(LevelLoadController::LevelKey);
        match3LevelInput->SetText(engine::Format("{0}", LevelLoadController::CurrentLevel));
    }
}

static Match3Type ReadType(const std::string& text) {
    std::optional<Match3Type> type = engine::ValueNamed<Match3Type>(text);
    if (std::optional<int> number = engine::ParseNumber<int>(text); !type && number) {
        type = static_cast<Match3Type>(*number);
    }
    return type ? *type : throw std::invalid_argument(text + " is no kind of level.");
}

// He comes no further where there is no such level: else he couldn't go on.
void UIOpenLevelTool::SetLevel() {
    LevelFiles::Try([this] {
        const int number = engine::ParseNumber<int>(match3LevelInput->Text()).value_or(0);
        const Match3Type type = ReadType(match3TypeText->Text());
        const std::string key = match3KeyText->Text();
        const game::PlayedLevel before = game::Place::Level();
        const game::PlayedLevel chosen{.type = type, .key = key, .number = number};
        game::Place::SetLevel(chosen);
        if (!LevelLoadController::GetFieldData(number)) {
            game::Place::SetLevel(before);
            throw std::runtime_error(engine::Format("There is no level {0} of {1}{2}.", number,
                                                    engine::NameOf(type),
                                                    key.empty() ? "" : " " + key));
        }
        PlayerProgress::Reach(chosen);
        match3::LevelData& level = *LevelLoadController::found.file;
        auto* editor = ui::Window<CreatorPopup>();
        editor->OpenData(level);
        match3::FieldData& draft = editor->targetData->levelData;
        if (!engine::SameValue(draft, level.levelData)) {  // edited since: that can be had back
            draft = level.levelData;
            editor->RegisterAction();
            editor->UpdateOverlay();
        }
        return engine::Format("Opened: {0}", level.AssetName());
    });
}

}  // namespace tools
