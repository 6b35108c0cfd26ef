/*
 * Opens and closes a window and settles the promises that tell when its opening clip has ended and
 * when it is switched off. With an animator controller the clips come in between; without one both
 * happen at once.
 */
#include "sdk/kit/Window.h"

#include "engine/base/IfAlive.h"

namespace sdk {

NAMES(WindowType, Default, Header, Service)
FIELDS(Window, FIELD_AS(_windowType, "type"), FIELD_AS(_onOpen, "opened"))
METHODS(Window, Close)

void Window::Open() {
    if (_isOpen) {
        return;
    }
    _isOpen = true;
    // Renewed for each opening, since a promise resolved in the last round would tell those who
    // wait that this one is over.
    _openAnimationPromise = {};
    _disablePromise = {};
    Object().SetActive(true);
    _animatorController = Object().Get<WindowAnimatorController>();
    if (_animatorController) {
        _animatorController->PlayOpenAnimation(
            [opened = _openAnimationPromise] { opened.Resolve(); });
    } else {
        _openAnimationPromise.Resolve();
    }
    _onOpen();
}

void Window::Close() {
    if (!_isOpen) {
        return;
    }
    _isOpen = false;
    if (_animatorController && TakesPart()) {
        _animatorController->PlayCloseAnimation(IfAlive(this, &Window::SwitchOff));
    } else {
        SwitchOff();
    }
}

void Window::ForceClose() {
    // Cleared before SwitchOff, which does nothing while the window counts as open.
    _isOpen = false;
    if (_animatorController) {
        _animatorController->StopAnimation();
    }
    SwitchOff();
}

// Unless it has opened again since.
void Window::SwitchOff() {
    if (!_isOpen) {
        Object().SetActive(false);
        _disablePromise.Resolve();
    }
}

// What it lies in has closed: the next time, it must be able to open again.
void Window::WhenDisabled() {
    if (Object().IsOn() && !Object().Gone()) {
        ForceClose();
    }
}

}  // namespace sdk
