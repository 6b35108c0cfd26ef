#include "mainscreen/lessons/UIFUEObject.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/Handlers.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "mainscreen/lessons/UIGameFUEWindow.h"

namespace mainscreen {

FIELDS(UIFUEObject, stages, delayToNextStage)
METHODS(UIFUEObject, SwitchStage, CloseFue)

void UIFUEObject::OnOpen(const std::string& key, UIGameFUEWindow& window) {
    Key = key;
    _fueWindow = &window;
    SwitchStage(0);
}

void UIFUEObject::OnClose() {
    HideStage();
    for (Held& part : std::exchange(held, {})) {
        if (part.window) {
            part.window->PreventWindowEscape(part.preventedEscape);
        }
    }
}

FUEObjectStage* UIFUEObject::CurrentStage() const {
    const bool isThere = currentStage >= 0 && currentStage < static_cast<int>(stages.size());
    return isThere ? stages[currentStage] : nullptr;
}

void UIFUEObject::SwitchStage(int stage) {
    HideStage();
    currentStage = stage;
    if (stage == 0) {
        ShowStage();
    } else {
        core::InvokeHelper::Invoke(engine::IfAlive(this, &UIFUEObject::ShowStage),
                                   delayToNextStage);
    }
}

// It may have ended, or gone on, in the meantime.
void UIFUEObject::ShowStage() {
    FUEObjectStage* stage = CurrentStage();
    if (stage && !isShown && _fueWindow && _fueWindow->CurrentFUE() == this) {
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

void UIFUEObject::Hold(ui::UIBaseWindow& window) {
    if (!Holds(window)) {
        held.push_back({&window, window.PreventEscape()});
        window.PreventWindowEscape(true);
    }
}

bool UIFUEObject::Holds(const ui::UIBaseWindow& window) const {
    return std::ranges::any_of(held, [&](const Held& part) { return part.window == &window; });
}

engine::Routine UIFUEObject::WhenOpen(engine::Ref<ui::UIBaseWindow> window,
                                      std::function<void()> then) {
    constexpr double UntilItsRowsAreThere = 0.4;
    co_await engine::Until([window] { return !window || window->IsWindowCompletelyOpen(); });
    co_await engine::Seconds(UntilItsRowsAreThere);
    then();
}

bool UIFUEObject::IsInTheDark() const {
    return !isShown || CurrentStage()->Light().IsLost();
}

void UIFUEObject::Report(const char* what) const {
    analytics::AnalyticsController::Call(
        &analytics::ITutorialHandler::TutorialSequenceInt,
        engine::Format("fue_{0}_{1}_{2}", Key, currentStage, what));
}

}  // namespace mainscreen
