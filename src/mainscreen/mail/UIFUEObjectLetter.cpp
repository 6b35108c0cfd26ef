#include "mainscreen/UIGameWindow.h"
#include "tutorials/UIFUEObject.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

// The first letter that waits to be opened.
class UIFUEObjectLetter : public tutorials::UIFUEObject {
    REFLECTED(tutorials::UIFUEObject)

    void OnLetterClick() {
        CloseFue();
        ui::Window<UIGameWindow>()->notificationsPanel->mailNotificationElement->OnGetMailButton();
    }
};

FIELDS(UIFUEObjectLetter)
METHODS(UIFUEObjectLetter, OnLetterClick)

}  // namespace mainscreen
