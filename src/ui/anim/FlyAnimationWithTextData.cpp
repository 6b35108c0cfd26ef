/*
 * Opens a popup, closes it as soon as it is open and takes that moment to start a flight from one
 * point to another. Send stores the text and the callbacks and listens to the window's state;
 * SendScoreObject does the rest once that state is Open. The owner has to call OnDestroy, which
 * takes the listener off and sees to it that the popup gets closed.
 */
#include "ui/anim/FlyAnimationWithTextData.h"

#include "core/util/EventHelper.h"
#include "core/util/InvokeHelper.h"
#include "ui/windows/UIMainController.h"

namespace ui {

using engine::Ref;

FIELDS(FlyAnimationWithTextData, startPoint, endPoint, flyObject, flyObjectPopup)

void FlyAnimationWithTextData::Send(std::string newText, std::function<void()> newCallback,
                                    std::function<std::string()> newTextGetter,
                                    UIPopupWindow::Queue queue) {
    text = std::move(newText);
    callback = std::move(newCallback);
    textGetter = std::move(newTextGetter);
    window = UIMainController::Instance()->GetWindow<UIPopupWindow>(flyObjectPopup);
    // Removed before it is added, so that a second Send before the window opens leaves one
    // listener. The newer text and callback then replace the older ones.
    window->OnCurrentWindowState.RemoveAll(this);
    window->OnCurrentWindowState.Add(this, &FlyAnimationWithTextData::SendScoreObject);
    if (window->IsWindowVisible()) {
        return;
    }
    queue == UIPopupWindow::Queue::Yes ? window->OpenWindowInQueue() : window->OpenWindow();
}

void FlyAnimationWithTextData::SendScoreObject(WindowState state) {
    if (state != WindowState::Open) {
        return;
    }
    window->OnCurrentWindowState.RemoveAll(this);
    window->ClosePopupAccepted();
    // Without an object there is no flight, and the callback isn't called either. The popup is
    // closed before this, so it doesn't stay open.
    if (!flyObject) {
        return;
    }
    flyObject->Object().SetActive(true);
    if (flyObject->text) {
        flyObject->text->SetText(textGetter ? textGetter() : text);
    }
    flyObject->Object().SetWorldPosition(startPoint->Object().WorldPosition());
    HideAfter(flyObject->FlyTo(endPoint->Object().WorldPosition(), {1, 1, 1}, 1));
    core::EventHelper::SafeCall(callback);
}

// Unless it has been sent again by then.
void FlyAnimationWithTextData::HideAfter(float seconds) {
    // Each flight takes the next number. If flight 1 is to be hidden after 2 seconds and flight 2
    // starts after 1, the first call finds the count at 2 and leaves the object alone.
    auto hide = [self = Ref(this), flight = ++flights] {
        if (self && self->flights == flight && self->flyObject) {
            self->flyObject->Object().SetActive(false);
        }
    };
    core::InvokeHelper::Invoke(hide, seconds);
}

void FlyAnimationWithTextData::OnDestroy() {
    // Only Send sets the window, so without one nothing was ever sent.
    if (!window) {
        return;
    }
    window->OnCurrentWindowState.RemoveAll(this);
    if (window->IsWindowVisible()) {
        window->ClosePopupAccepted();
    } else if (window->IsStateCallbackNull()) {
        // It may still wait in the queue. Nobody would close it then, and no other window could
        // open.
        auto close = [popup = window](WindowState state) {
            // Uses the popup alone, since the sender may be gone when the window opens.
            if (popup && state == WindowState::Open) {
                popup->OnCurrentWindowState.RemoveAll(popup);
                popup->ClosePopupAccepted();
            }
        };
        window->OnCurrentWindowState.Add(window.Get(), close);
    }
}

}  // namespace ui
