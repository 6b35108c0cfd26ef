#include "ui/windows/UIPopupWindow.h"

#include <utility>

namespace ui {

FIELDS(UIPopupWindow)
METHODS(UIPopupWindow, ClosePopupAccepted, ClosePopupDenied)

void UIPopupWindow::OpenPopup(core::PopupCallback callback, Queue queue) {
    _callback.clear();
    AddListener(std::move(callback));
    if (queue == Queue::Yes) {
        OpenWindowInQueue();
    } else {
        openedAgain = true;
        OpenWindow();
    }
}

void UIPopupWindow::AddListener(core::PopupCallback listener) {
    if (listener) {
        _callback.push_back(std::move(listener));
    }
}

void UIPopupWindow::CloseWindow(const core::PopupCallbackParameters& answer) {
    if (!IsWindowVisible()) {
        return;
    }
    openedAgain = false;
    for (core::PopupCallback& callback : std::exchange(_callback, {})) {
        callback(answer);
    }
    // Whoever got the answer may have asked the next question at once, or closed it already.
    if (!openedAgain && IsWindowVisible() && !Gone()) {
        std::vector<core::PopupCallback> queuedAgain = std::exchange(_callback, {});
        CloseWindow();
        _callback = std::move(queuedAgain);
    }
}

void UIPopupWindow::CloseWindow() {
    _callback.clear();
    UIBaseWindow::CloseWindow();
}

void UIPopupWindow::TryCloseWindowByEscapeButton() {
    if (!_preventEscape && IsWindowCompletelyOpen()) {
        CloseWindow({core::PopupCallbackType::Denied, {}});
    }
}

}  // namespace ui
