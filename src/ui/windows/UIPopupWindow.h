#pragma once

#include <vector>

#include "core/types/PopupCallbackParameters.h"
#include "ui/windows/UIBaseWindow.h"

namespace ui {

// A window that answers whoever opened it, once and however it goes:
//
//     popup->OpenPopup([self = Ref(this)](const PopupCallbackParameters& answer) {
//         if (self && answer.CallbackType == PopupCallbackType::Accepted) ...
//     });
class UIPopupWindow : public UIBaseWindow {
    REFLECTED(UIBaseWindow)

    enum class Queue { No, Yes };

    // Whoever has asked before and got no answer yet gets none any more.
    virtual void OpenPopup(core::PopupCallback callback, Queue queue = Queue::No);
    virtual void OpenPopup() { OpenPopup(nullptr); }
    // One more who gets the answer.
    virtual void AddListener(core::PopupCallback listener);

    // With an answer. The first one counts: a popup that is closing gives no second.
    void CloseWindow(const core::PopupCallbackParameters& answer);
    virtual void ClosePopupAccepted() { CloseWindow({core::PopupCallbackType::Accepted, {}}); }
    virtual void ClosePopupDenied() { CloseWindow({core::PopupCallbackType::Denied, {}}); }

    using UIBaseWindow::CloseWindow;  // that answers None, as whatever else ends it
    void TryCloseWindowByEscapeButton() override;

protected:
    // Closes it without an answer, which comes after the next OpenWindow(): another window has its
    // turn.
    void StepAside();
    void StopWaiting() override;

private:
    void Answer(const core::PopupCallbackParameters& answer);

    std::vector<core::PopupCallback> _callback;
    bool openedAgain = false;  // since it gave its last answer
    bool stepsAside = false;
};

}  // namespace ui
