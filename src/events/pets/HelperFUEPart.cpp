#include "events/pets/HelperFUEPart.h"

#include "game/GameController.h"
#include "game/save/FUEData.h"
#include "game/save/SavePart.h"
#include "levelscreen/lessons/FUEController.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/windows/UIMainController.h"

namespace events {

using tutorials::UIGameFUEWindow;

FIELDS(HelperFUEPart, startFueName, switchHelperFueName, scoreFueName, spawnBoosterFueName)

bool HelperFUEPart::IsFueCompleted(const std::string& name) {
    return game::GameController::IsProgressLoaded() &&
           game::Saved<game::FUEData>().IsFueCompleted(name);
}

static bool IsTaught() {
    const auto* window = ui::MadeWindow<UIGameFUEWindow>();
    return levelscreen::FUEController::fueInProgress || (window && window->CurrentFUE());
}

void HelperFUEPart::ShowFue(const std::string& name) {
    if (!IsTaught()) {
        UIGameFUEWindow::ShowHere(name);
    }
}

static engine::Routine WaitForEnd() {
    co_await engine::While(&IsTaught);
}

engine::Routine HelperFUEPart::ExplainThrow() {
    if (IsFueCompleted(scoreFueName)) {
        ShowFue(spawnBoosterFueName);
    }
    return WaitForEnd();
}

}  // namespace events
