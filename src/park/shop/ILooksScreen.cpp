/*
 * Gets the looks screen from the object of the window "GameUI", or null without that window.
 */
#include "park/shop/ILooksScreen.h"

#include "ui/windows/UIMainController.h"

namespace park {

ILooksScreen* ILooksScreen::Find() {
    const ui::UIBaseWindow* window = ui::UIMainController::FindWindow("GameUI");
    return window ? window->Object().Get<ILooksScreen>() : nullptr;
}

}  // namespace park
