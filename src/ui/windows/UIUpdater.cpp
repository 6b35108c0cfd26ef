/*
 * Counts a delay down in each step and calls the action when it drops below zero.
 */
#include "ui/windows/UIUpdater.h"

#include "engine/scene/Time.h"

namespace ui {

FIELDS(UIUpdater)

void UIUpdater::StartUpdater(std::function<void()> updateAction, float delay) {
    _updateAction = std::move(updateAction);
    _startDelay = delay;
    // Zero, so the first call comes in the next step in which time passes, not after the delay.
    _delay = 0;
    SetEnabled(true);
}

void UIUpdater::StopUpdater() {
    SetEnabled(false);
    _updateAction = nullptr;
}

void UIUpdater::EachStep() {
    _delay -= engine::Time::Delta();
    if (_delay < 0 && _updateAction) {
        _delay = _startDelay;
        auto action = _updateAction;  // it may stop the updater
        action();
    }
}

}  // namespace ui
