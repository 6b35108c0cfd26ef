#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

namespace ui {

// Opens and closes windows by their names, so that scenes can do it without code:
//
//     settings: RoundButton gear, clicked Popups.OpenWindow Settings
class PopupsHelperSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    void OpenWindow(std::string name) { Call(name, &UIBaseWindow::OpenWindow); }
    void OpenWindowInQueue(std::string name) { Call(name, &UIBaseWindow::OpenWindowInQueue); }
    void CloseWindow(std::string name) { Call(name, &UIBaseWindow::CloseWindow); }
    void TryCloseWindowByEscapeButton(std::string name) {
        Call(name, &UIBaseWindow::TryCloseWindowByEscapeButton);
    }
    void HideWindowImmediately(std::string name) {
        Call(name, &UIBaseWindow::HideWindowImmediately);
    }
    void ClosePopupAccepted(std::string name) { Call(name, &UIPopupWindow::ClosePopupAccepted); }
    void ClosePopupDenied(std::string name) { Call(name, &UIPopupWindow::ClosePopupDenied); }

private:
    // Nothing when there is no such window.
    template <class Window>
    void Call(const std::string& name, void (Window::*method)()) {
        UIMainController* manager = UIMainController::Instance();
        if (Window* window = manager ? manager->GetWindow<Window>(name) : nullptr) {
            (window->*method)();
        }
    }
};

FIELDS(PopupsHelperSO)
METHODS(PopupsHelperSO, OpenWindow, OpenWindowInQueue, CloseWindow, TryCloseWindowByEscapeButton,
        HideWindowImmediately, ClosePopupAccepted, ClosePopupDenied)

}  // namespace ui
