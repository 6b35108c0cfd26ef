#include "mainscreen/UIGameWindow.h"
#include "mainscreen/lessons/UIFUEObject.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

// The first letter that waits to be opened.
class UIFUEObjectLetter : public UIFUEObject {
    REFLECTED(UIFUEObject)

    void OnLetterClick() {
        CloseFue();
        ui::Window<UIGameWindow>()->notificationsPanel->mailNotificationElement->OnGetMailButton();
    }
};

FIELDS(UIFUEObjectLetter)
METHODS(UIFUEObjectLetter, OnLetterClick)

}  // namespace mainscreen
