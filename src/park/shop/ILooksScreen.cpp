#include "park/shop/ILooksScreen.h"

#include "ui/windows/UIMainController.h"

namespace park {

ILooksScreen* ILooksScreen::Find() {
    return ui::UIMainController::FindWindow<ILooksScreen>("GameUI");
}

}  // namespace park
