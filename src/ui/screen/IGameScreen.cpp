/*
 * Finds the game window if it is made; the cast gives null for any other type.
 */
#include "ui/screen/IGameScreen.h"

#include "core/util/UIConstants.h"
#include "ui/windows/UIMainController.h"

namespace ui {

IGameScreen* IGameScreen::Find() {
    return dynamic_cast<IGameScreen*>(
        UIMainController::FindMadeWindow(core::UIConstants::WINDOW_GAME_UI));
}

}  // namespace ui
