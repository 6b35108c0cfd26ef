#include "core/util/Settings.h"
#include "game/FUEController.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/save/SavePart.h"
#include "journal/training/TrainingController.h"
#include "park/buildings/LocationController.h"
#include "settings/FueMatch3Storage.h"
#include "settings/GameSettings.h"
#include "story/graph/ActionManager.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/windows/UIMainController.h"

// Which tutorials of the park are shown when the player comes back from a level.

namespace mainscreen {

using game::FUEController;
using game::SchedulableFUE;
using tutorials::UIGameFUEWindow;

static bool IsNext(int level) {
    return game::LevelLines::Instance()->GetMatch3Level() == level;
}

// Those of the balance name the level that has just been won.
static void AddFromGameSettings(std::vector<SchedulableFUE>& tutorials) {
    const auto* settings = core::Settings::Find<settings::GameSettings>();
    if (settings && !settings->fueRecustomizationName.empty()) {
        tutorials.push_back(
            {settings->fueRecustomizationName,
             [settings] { return IsNext(settings->fueRecustomizationMatch3Level + 1); },
             [settings] {
                 const park::Building* building =
                     park::LocationController::Find(settings->fueRecustomizationBuildingName);
                 return building && building->IsCustomizable();
             }});
    }
    if (settings && !settings->fueHistoryPhotosName.empty()) {
        tutorials.push_back(
            {settings->fueHistoryPhotosName,
             [settings] { return IsNext(settings->fueHistoryPhotosMatch3Level + 1); },
             [] { return true; }});
    }
}

// The first of its conditions alone counts.
static bool IsDue(const std::vector<settings::FUEMatch3Condition>& conditions) {
    if (conditions.empty()) {
        return false;
    }
    const settings::FUEMatch3Condition& due = conditions.front();
    return due.level == game::LevelLines::Instance()->GetMatch3Level(due.match3Key, due.match3Type);
}

static SchedulableFUE Of(const settings::FUEMatch3Data& data) {
    return {data.name, [conditions = data.conditions] { return IsDue(conditions); },
            [] { return true; }, data.quenue};
}

static std::vector<SchedulableFUE> InitSchedulableFUEs() {
    std::vector<SchedulableFUE> tutorials;
    AddFromGameSettings(tutorials);
    if (const auto* storage = core::Settings::Find<settings::FueMatch3Storage>()) {
        for (const settings::FUEMatch3Data& data : storage->fues) {
            tutorials.push_back(Of(data));
        }
    }
    return tutorials;
}

static const game::StartStep createTutorials(game::GameStart::CreateTutorials, [](game::Start) {
    FUEController::CreateInstance(true)._schedulableFUEs = InitSchedulableFUEs();
    FUEController::ShowNow = [](const std::string& key) {
        return UIGameFUEWindow::HasFUE(key) && UIGameFUEWindow::Show(key);
    };
});

// Whoever left before he had seen what training is for is told now.
static void RepairFUE() {
    auto* training = journal::TrainingController::Instance();
    if (!training || !training->IsOpen() || training->isTrainingFUEWatched) {
        return;
    }
    const std::string& name = training->settings->trainingFUEName;
    if (UIGameFUEWindow::HasFUE(name)) {
        UIGameFUEWindow::Show(name, UIGameFUEWindow::Turn::InQueue);
    }
}

// A live event may have opened its window to hand out a gift: what lies below it can't be shown.
static UIGameFUEWindow::Turn TurnOf(const SchedulableFUE& due) {
    const bool isCovered = ui::UIMainController::Instance()->GetLastWindow();
    return due.IsQuenueFUE || isCovered ? UIGameFUEWindow::Turn::InQueue
                                        : UIGameFUEWindow::Turn::Now;
}

// One tutorial at a time: a second one would take the place of the first.
static const game::ParkShownStep showTutorials(game::ParkShown::ShowTutorials, [] {
    if (story::ActionManager::Plays()) {
        return;
    }
    const bool isShown = FUEController::Instance()->TryShowScheduledFUE(
        [](const SchedulableFUE& due) { UIGameFUEWindow::Show(due.Name, TurnOf(due)); });
    if (!isShown && !game::GameController::Instance()->InitLoad) {
        RepairFUE();
    }
});

}  // namespace mainscreen
