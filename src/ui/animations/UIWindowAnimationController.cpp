#include "ui/animations/UIWindowAnimationController.h"

#include "ui/windows/UIBaseWindow.h"

namespace ui {

using engine::Ref;

FIELDS(UIWindowAnimationController)

void UIWindowAnimationController::PlayOpenAnimation(UIBaseWindow& window) {
    window.Object().SetActive(true);
    if (!window.windowAnimation) {
        return window.SwitchState(WindowState::Open);
    }
    if (window.IsWindowVisible()) {
        return;
    }
    bool wasClosing = window.CurrentState == WindowState::CloseAnimation;
    window.SwitchState(WindowState::OpenAnimation);
    if (wasClosing) {
        window.windowAnimation->StopAnimation();
    }
    Watch(window);
    window.windowAnimation->PlayOpenAnimation();
}

void UIWindowAnimationController::PlayCloseAnimation(UIBaseWindow& window) {
    if (!window.windowAnimation || window.IsWindowCompletelyClosed()) {
        window.Object().SetActive(false);
        return window.SwitchState(WindowState::Closed);
    }
    if (!window.IsWindowVisible()) {
        return;
    }
    bool wasOpening = window.CurrentState == WindowState::OpenAnimation;
    window.SwitchState(WindowState::CloseAnimation);
    if (wasOpening) {
        window.windowAnimation->StopAnimation();
    }
    Watch(window);
    window.windowAnimation->PlayCloseAnimation();
}

void UIWindowAnimationController::HideImmediately(UIBaseWindow& window) {
    if (window.windowAnimation) {
        window.windowAnimation->HideImmediately();
    }
}

void UIWindowAnimationController::ShowImmediately(UIBaseWindow& window) {
    if (window.windowAnimation) {
        window.windowAnimation->ShowImmediately();
    }
}

void UIWindowAnimationController::Watch(UIBaseWindow& window) {
    RemoveWindowAnimation(window);
    _animatedWindows.emplace_back(&window);
}

void UIWindowAnimationController::RemoveWindowAnimation(UIBaseWindow& window) {
    std::erase(_animatedWindows, &window);
}

// Whoever hears that a window has opened or closed may open, close and remove any.
void UIWindowAnimationController::EachStep() {
    for (const Ref<UIBaseWindow>& window : std::vector(_animatedWindows)) {
        if (window) {
            CheckAnimation(*window);
        }
    }
    std::erase_if(_animatedWindows, [](const UIBaseWindow* window) { return !window; });
}

void UIWindowAnimationController::CheckAnimation(UIBaseWindow& window) {
    bool opens = window.CurrentState == WindowState::OpenAnimation;
    bool closes = window.CurrentState == WindowState::CloseAnimation;
    if (opens || closes) {
        window.windowAnimation->UpdateAnimation();
        if (window.windowAnimation->IsAnimationPlaying()) {
            return;
        }
    }
    RemoveWindowAnimation(window);
    if (opens || closes) {
        window.SwitchState(opens ? WindowState::Open : WindowState::Closed);
    }
    if (window.IsWindowCompletelyClosed()) {
        window.Object().SetActive(false);
    }
}

}  // namespace ui
