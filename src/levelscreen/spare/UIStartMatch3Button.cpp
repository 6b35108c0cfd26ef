#include "core/util/Settings.h"
#include "game/LevelLines.h"
#include "levelscreen/windows/UIMaxMatch3LevelPopup.h"
#include "settings/GameSettings.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

// The park's button for playing: it goes on with the first line of levels that isn't at its end.
class UIStartMatch3Button : public engine::Component {
    REFLECTED(engine::Component)

    struct LevelLine {
        REFLECTED()
        core::Match3Type type = core::Match3Type::Default;
        std::string key;
    };
    std::vector<LevelLine> match3Types;
    bool infinity = false;            // then a running event with levels without end
    bool onlyForEmptyQuenue = false;  // not while a window is open

    void OnButtonClick();
};

FIELDS(UIStartMatch3Button::LevelLine, type, key)
FIELDS(UIStartMatch3Button, match3Types, infinity, onlyForEmptyQuenue)
METHODS(UIStartMatch3Button, OnButtonClick)

void UIStartMatch3Button::OnButtonClick() {
    ui::UIMainController& windows = *ui::UIMainController::Instance();
    if (onlyForEmptyQuenue && !windows.IsEmptyQuenue()) {
        return;
    }
    game::LevelLines* lines = game::LevelLines::Instance();
    const auto& settings = core::Settings::Get<settings::GameSettings>();
    for (const LevelLine& line : match3Types) {
        int last = settings.GetMaxMatch3Level(line.type, line.key);
        if (lines && last > 0 && lines->GetMatch3Level(line.key, line.type) < last) {
            if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
                park->StartLevelOf(line.type, line.key);
            }
            return;
        }
    }
    if (infinity && !UIMaxMatch3LevelPopup::OnGoOn.Empty()) {
        return UIMaxMatch3LevelPopup::OnGoOn();
    }
    UIMaxMatch3LevelPopup::Show(UIMaxMatch3LevelPopup::BlockProgressType::Level);
}

}  // namespace levelscreen
