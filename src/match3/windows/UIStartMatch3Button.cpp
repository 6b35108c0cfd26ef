#include "core/util/Settings.h"
#include "game/LevelLines.h"
#include "match3/windows/UIMaxMatch3LevelPopup.h"
#include "settings/GameSettings.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace match3 {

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
    bool showHudAfterCloseInfinity = false;

    void OnButtonClick();

private:
    bool TryStartInfinity();
};

FIELDS(UIStartMatch3Button::LevelLine, type, key)
FIELDS(UIStartMatch3Button, match3Types, infinity, onlyForEmptyQuenue, showHudAfterCloseInfinity)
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
    if (infinity && TryStartInfinity()) {
        return;
    }
    UIMaxMatch3LevelPopup::Show(UIMaxMatch3LevelPopup::BlockProgressType::Level);
}

bool UIStartMatch3Button::TryStartInfinity() {
    // Awaits InfinityLevelsEventItem: open the popup of the first that has started in the queue;
    // with showHudAfterCloseInfinity the main window's HUD comes back when that closes.
    return false;
}

}  // namespace match3
