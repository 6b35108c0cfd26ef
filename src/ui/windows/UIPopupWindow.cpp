/*
 * Keeps those who wait for an answer and gives it to them before the window closes. OpenPopup
 * clears the list for a new question. CloseWindow(answer) answers and then closes through
 * StepAside, which keeps StopWaiting from answering too.
 */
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
    if (!IsWindowVisible() && !IsWaiting()) {
        return;
    }
    // The base version, since the override would give the empty answer first and leave no listener
    // for this one.
    UIBaseWindow::StopWaiting();
    openedAgain = false;
    Answer(answer);
    // Whoever got the answer may have asked the next question at once, or closed it already.
    if (!openedAgain && IsWindowVisible() && !Gone()) {
        StepAside();
    }
}

void UIPopupWindow::Answer(const core::PopupCallbackParameters& answer) {
    // The list is emptied first, so a listener may open the popup anew and add its own.
    for (core::PopupCallback& callback : std::exchange(_callback, {})) {
        callback(answer);
    }
}

void UIPopupWindow::StepAside() {
    stepsAside = true;
    CloseWindow();
    stepsAside = false;
}

void UIPopupWindow::StopWaiting() {
    if (!stepsAside) {
        UIBaseWindow::StopWaiting();
        Answer({});
    }
}

void UIPopupWindow::TryCloseWindowByEscapeButton() {
    if (!_preventEscape && IsWindowCompletelyOpen()) {
        CloseWindow({core::PopupCallbackType::Denied, {}});
    }
}

}  // namespace ui
