#include "mainscreen/lessons/UIFUEObject.h"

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

bool UIFUEObject::IsInTheDark() const {
    return !isShown || CurrentStage()->Light().IsLost();
}

void UIFUEObject::Report(const char* what) const {
    analytics::AnalyticsController::Call(
        &analytics::ITutorialHandler::TutorialSequenceInt,
        engine::Format("fue_{0}_{1}_{2}", Key, currentStage, what));
}

}  // namespace mainscreen
