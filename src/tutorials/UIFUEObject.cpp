/*
 * Runs a tutorial as a row of stages: SwitchStage() hides the one shown, moves the index and shows
 * the next. WhenReady() hides the stage while a routine waits for a window, then goes on or, if
 * that window has closed, ends the tutorial. isShown pairs each Show() with one Hide(), and
 * isWaiting keeps such a pause from counting as darkness.
 */
#include "tutorials/UIFUEObject.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/Handlers.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "tutorials/UIGameFUEWindow.h"

namespace tutorials {

FIELDS(UIFUEObject, stages, delayToNextStage)
METHODS(UIFUEObject, SwitchStage, CloseFue)

void UIFUEObject::OnOpen(const std::string& key, UIGameFUEWindow& window) {
    Key = key;
    _fueWindow = &window;
    SwitchStage(0);
}

FUEObjectStage* UIFUEObject::CurrentStage() const {
    const bool isThere = currentStage >= 0 && currentStage < static_cast<int>(stages.size());
    return isThere ? stages[currentStage] : nullptr;
}

void UIFUEObject::SwitchStage(int stage) {
    // Before the index moves, since HideStage() finds its stage through it.
    HideStage();
    currentStage = stage;
    if (stage == 0) {
        ShowStage();
    } else {
        // ShowStage() reads the index when it comes. After a switch to 1 and soon to 2, the first
        // call shows stage 2 and the second finds isShown set.
        core::InvokeHelper::Invoke(engine::IfAlive(this, &UIFUEObject::ShowStage),
                                   delayToNextStage);
    }
}

// It may have gone on in the meantime.
void UIFUEObject::ShowStage() {
    FUEObjectStage* stage = CurrentStage();
    if (stage && !isShown) {
        isShown = true;
        stage->Show(*_fueWindow);
        Report("show");
    }
}

void UIFUEObject::HideStage() {
    if (std::exchange(isShown, false)) {
        CurrentStage()->Hide(*_fueWindow);
        Report("hide");
    }
}

void UIFUEObject::CloseFue() {
    if (_fueWindow && _fueWindow->CurrentFUE() == this) {
        _fueWindow->CloseWindow();
    }
}

bool UIFUEObject::Holds(const ui::UIBaseWindow& window) const {
    return std::ranges::any_of(held, [&](const auto& part) { return part == &window; });
}

bool UIFUEObject::StepAside() {
    ui::UIBaseWindow* below = held.empty() ? nullptr : held.back().Get();
    if (!below || !below->IsWindowVisible()) {
        return false;
    }
    // The same stage once more: WhenReady() hides it, and this brings it back.
    WhenReady(*below, [this] { SwitchStage(currentStage); });
    return true;
}

void UIFUEObject::WhenReady(ui::UIBaseWindow& window, std::function<void()> then,
                            std::function<bool()> isDone) {
    HideStage();
    isWaiting = true;
    WaitFor(&window, std::move(then), std::move(isDone)).Start();
}

engine::Routine UIFUEObject::WaitFor(engine::Ref<ui::UIBaseWindow> window,
                                     std::function<void()> then, std::function<bool()> isDone) {
    auto isOpen = [window] { return window && window->IsWindowVisible(); };
    // isOpen() is asked first, so the window is dereferenced only while it is there.
    co_await engine::Until([&] { return !isOpen() || (CanBePressed(*window) && isDone()); });
    // Cleared before then(), which may itself call WhenReady() and begin another wait.
    isWaiting = false;
    if (isOpen()) {
        then();
    } else {
        CloseFue();
    }
}

void UIFUEObject::ShowNext(const engine::SceneObject* thing, const engine::Component* around) {
    // Of three stages, index 2 is the last: there is no next one, and the tutorial closes.
    if (thing && currentStage + 1 < static_cast<int>(stages.size())) {
        FUEShowMaskAction& light = stages[currentStage + 1]->Light();
        // Set before the switch, because ShowMask() takes its target from root when the stage is
        // shown.
        light.root = thing;
        light.around = around ? &around->Object() : nullptr;
        SwitchStage(currentStage + 1);
    } else {
        CloseFue();
    }
}

bool UIFUEObject::IsInTheDark() const {
    return !isWaiting && (!isShown || CurrentStage()->Light().IsLost());
}

void UIFUEObject::Report(const char* what) const {
    analytics::AnalyticsController::Call(
        &analytics::ITutorialHandler::TutorialSequenceInt,
        engine::Format("fue_{0}_{1}_{2}", Key, currentStage, what));
}

}  // namespace tutorials
