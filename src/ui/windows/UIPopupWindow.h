#pragma once

#include <vector>

#include "ui/windows/PopupCallbackParameters.h"
#include "ui/windows/UIBaseWindow.h"

namespace ui {

// A window that answers whoever opened it:
//
//     popup->OpenPopup([self = Ref(this)](const PopupCallbackParameters& answer) {
//         if (self && answer.CallbackType == PopupCallbackType::Accepted) ...
//     });
class UIPopupWindow : public UIBaseWindow {
    REFLECTED(UIBaseWindow)

    enum class Queue { No, Yes };

    // Whoever has asked before and got no answer yet gets none any more.
    virtual void OpenPopup(PopupCallback callback, Queue queue = Queue::No);
    virtual void OpenPopup() { OpenPopup(nullptr); }
    // One more who gets the answer.
    virtual void AddListener(PopupCallback listener);

    // With an answer. The first one counts: a popup that is closing gives no second.
    void CloseWindow(const PopupCallbackParameters& answer);
    virtual void ClosePopupAccepted() { CloseWindow({PopupCallbackType::Accepted, {}}); }
    virtual void ClosePopupDenied() { CloseWindow({PopupCallbackType::Denied, {}}); }

    // Without an answer: nobody is called.
    void CloseWindow() override;
    void TryCloseWindowByEscapeButton() override;

private:
    std::vector<PopupCallback> _callback;
    bool openedAgain = false;  // since it gave its last answer
};

}  // namespace ui
