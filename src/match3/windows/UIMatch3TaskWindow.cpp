/*
 * Shows a level's tasks before it starts and lets the player choose boosters for it. Opening fills
 * in the title, tasks and boosters, opens the base window, then explains a booster if needed and
 * reports the opening. There are two ways out: StartLevel keeps the chosen boosters, while
 * CloseWindow drops them and either quits the level or brings back the park's HUD. A visit to the
 * bank closes the window and opens it again afterwards.
 */
#include "match3/windows/UIMatch3TaskWindow.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOLevel.h"
#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "engine/data/FieldText.h"
#include "flow/SceneLoader.h"
#include "game/Boosters.h"
#include "game/FUEController.h"
#include "game/LevelLines.h"
#include "mainscreen/UIGameWindow.h"
#include "match3/levels/LevelFlow.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/windows/GoalRow.h"
#include "settings/GameSettings.h"
#include "settings/boosters/BoostersSettings.h"
#include "ui/windows/UIComingSoonPopup.h"
#include "ui/windows/UIMainController.h"

namespace match3 {

using game::FromMatch3;
using game::FUEController;

FIELDS(UIMatch3TaskWindow, LevelTasksContainer, LevelTaskTemplate)
METHODS(UIMatch3TaskWindow, StartLevel)

UIMatch3TaskWindow* UIMatch3TaskWindow::Find() {
    return ui::UIMainController::FindWindow<UIMatch3TaskWindow>(
        LevelLoadController::WindowName(core::UIConstants::WINDOW_TASK_FOR_LEVEL));
}

// --- opening

void UIMatch3TaskWindow::OpenWindow(FromMatch3 openedFrom) {
    // Kept for CloseWindow, which needs it to choose where the player goes.
    fromMatch3 = openedFrom;
    OpenWindow();
}

void UIMatch3TaskWindow::OpenWindow() {
    LevelNum->SetText(Title(core::Language::Get("TasksForLevelWindow.TitleFmt", "Common"),
                            LevelLoadController::CurrentLevel));
    SetTasks();
    UpdateBoosters();
    BoosterChoiceWindow::OpenWindow();
    CheckForFUE();
    ReportOpened();
}

void UIMatch3TaskWindow::ReportOpened() const {
    analytics::DTOLevel level{.levelId = LevelLoadController::CurrentLevel,
                              .key = LevelLoadController::LevelKey,
                              .type = LevelLoadController::Match3Type};
    // The variant is read only for a level under test; for others these fields keep their
    // defaults.
    if (LevelLoadController::IsABTestLevel()) {
        level.isABLevel = true;
        level.ABGroupName = LevelLoadController::CurrentABGroupId;
        level.ABVariant = LevelLoadController::CurrentABVariant->id;
    }
    analytics::AnalyticsController::Call(&analytics::ILevelHandler::LevelOpened, level);
}

void UIMatch3TaskWindow::SetTasks() {
    GoalRow::Show(*LevelTasksContainer, *LevelTaskTemplate,
                  LevelLoadController::GetLevelTasks(LevelLoadController::CurrentLevel));
}

// --- what is new among the boosters is explained once, here where they are chosen

static void ExplainNewBooster(core::BoosterType type) {
    const std::string key = FUEController::GetUnlockBoosterFUEKey(type);
    // Shown only if it was scheduled, and taken off the schedule first, so that the same entry
    // does not bring it up again.
    if (FUEController::IsFUEScheduled(key)) {
        FUEController::ClearScheduledFUE(key);
        FUEController::ShowNow(key);
    }
}

static void ExplainFreeBoosters() {
    const std::string key = game::FUEConstants::FUE_NAME_UNLIMITED_BOOSTERS;
    // The reverse of the rule for new boosters: this one is shown at once unless it is already
    // scheduled.
    if (!FUEController::IsFUEScheduled(key)) {
        FUEController::ShowNow(key);
    }
}

void UIMatch3TaskWindow::CheckForFUE() {
    const game::Boosters* boosters = game::Boosters::Instance();
    if (!boosters) {
        return;
    }
    // Filled in by IsNewBoosterUnlocked and read only when that returns true.
    core::BoosterType type;
    const bool isAnyNew = boosters->BoostersSettings->IsNewBoosterUnlocked(
        game::LevelLines::Instance()->GetMatch3Level(), type);
    const bool isAnyFree = std::ranges::any_of(boosterElements, [&](const auto& booster) {
        return boosters->IsActiveUnlimitedBooster(booster->boosterType);
    });
    // At most one explanation per opening, and a new booster goes before free ones. Free ones are
    // passed over when the settings select them automatically.
    if (isAnyNew) {
        ExplainNewBooster(type);
    } else if (isAnyFree &&
               !core::Settings::Get<settings::GameSettings>().autoSelectUnlimBoosters) {
        ExplainFreeBoosters();
    }
}

// --- boosters

void UIMatch3TaskWindow::OnLockedClick(core::BoosterType type) {
    if (auto* note = ui::Window<ui::UIComingSoonPopup>()) {
        note->SetData(type).OpenWindow();
    }
}

void UIMatch3TaskWindow::ShowBankPopup(core::BoosterType type) {
    // This clears the selected boosters, so the choice does not survive the visit to the bank.
    CloseWindow();
    // The window may be gone when the bank is done, hence the Ref. It reopens with No, so closing
    // it later shows the park's HUD instead of quitting a level.
    shop::Bank::Visit(source, engine::NameOf(type), [self = engine::Ref(this)] {
        if (self) {
            self->OpenWindow(FromMatch3::No);
        }
    });
}

// --- leaving

// What was chosen goes along.
void UIMatch3TaskWindow::StartLevel() {
    if (flow::SceneLoader* scenes = flow::SceneLoader::Instance()) {
        scenes->TryStartMatch3(false);
    }
    // The base's version on purpose: the one of this class would clear the chosen boosters and
    // quit the level or show the HUD.
    BoosterChoiceWindow::CloseWindow();
}

void UIMatch3TaskWindow::CloseWindow() {
    game::Boosters* boosters = game::Boosters::Instance();
    if (boosters) {
        boosters->ClearSelectedBoosters();
    }
    // Both are needed to count as in a level: the window was opened from a match, and the settings
    // use the next button there.
    bool isInLevel = fromMatch3 == FromMatch3::Yes &&
                     core::Settings::Get<settings::GameSettings>().useNextButtonInMatch3;
    if (isInLevel && boosters) {
        QuitMatch3Level();
    } else if (auto* park = ui::MadeWindow<mainscreen::UIGameWindow>()) {
        park->ShowHUD();
    }
    BoosterChoiceWindow::CloseWindow();
}

}  // namespace match3
