#include "ui/screen/IGameScreen.h"

#include "ui/windows/UIMainController.h"

namespace ui {

IGameScreen* IGameScreen::Find() {
    return dynamic_cast<IGameScreen*>(UIMainController::FindMadeWindow("GameUI"));
}

}  // namespace ui
