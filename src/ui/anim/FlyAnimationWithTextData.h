#pragma once

#include <functional>
#include <string>

#include "ui/anim/FlyAnimationWithTextObject.h"
#include "ui/windows/UIPopupWindow.h"
#include "ui/windows/WindowName.h"

namespace ui {

// Sends a thing with a text, "+50", to where it is counted, once no window lies over the main
// screen. An empty popup waits for that in the queue of windows. Belongs to the widget that sends.
class FlyAnimationWithTextData : public engine::Referable {
    REFLECTED()

    engine::Ref<engine::RectTransform> startPoint;
    engine::Ref<engine::RectTransform> endPoint;
    engine::Ref<FlyAnimationWithTextAndTweenerHelperObject> flyObject;  // off between its flights
    WindowName flyObjectPopup;                                          // the popup's name

    // `callback` is called when the flight begins, and `textGetter`, if there is one, is asked for
    // the text then.
    void Send(std::string newText, std::function<void()> newCallback,
              std::function<std::string()> newTextGetter = nullptr,
              UIPopupWindow::Queue queue = UIPopupWindow::Queue::Yes);

    // For the widget's end: nothing flies any more.
    void OnDestroy();

private:
    void SendScoreObject(WindowState state);
    void HideAfter(float seconds);

    engine::Ref<UIPopupWindow> window;
    std::string text;
    std::function<void()> callback;
    std::function<std::string()> textGetter;
    int flights = 0;
};

}  // namespace ui
