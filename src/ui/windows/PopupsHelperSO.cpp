#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"
#include "ui/windows/WindowName.h"

namespace ui {

// Opens and closes windows by their names, so that scenes can do it without code:
//
//     settings: RoundButton gear, clicked Popups.OpenWindow Settings
class PopupsHelperSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    void OpenWindow(WindowName name) { Call(name, &UIBaseWindow::OpenWindow); }
    void OpenWindowInQueue(WindowName name) { Call(name, &UIBaseWindow::OpenWindowInQueue); }
    void CloseWindow(WindowName name) { Call(name, &UIBaseWindow::CloseWindow); }
    void TryCloseWindowByEscapeButton(WindowName name) {
        Call(name, &UIBaseWindow::TryCloseWindowByEscapeButton);
    }
    void HideWindowImmediately(WindowName name) {
        Call(name, &UIBaseWindow::HideWindowImmediately);
    }
    void ClosePopupAccepted(WindowName name) { Call(name, &UIPopupWindow::ClosePopupAccepted); }
    void ClosePopupDenied(WindowName name) { Call(name, &UIPopupWindow::ClosePopupDenied); }

private:
    // Nothing when there is no such window.
    template <class Window>
    void Call(const std::string& name, void (Window::*method)()) {
        if (Window* window = UIMainController::FindWindow<Window>(name)) {
            (window->*method)();
        }
    }
};

FIELDS(PopupsHelperSO)
METHODS(PopupsHelperSO, OpenWindow, OpenWindowInQueue, CloseWindow, TryCloseWindowByEscapeButton,
        HideWindowImmediately, ClosePopupAccepted, ClosePopupDenied)

}  // namespace ui
