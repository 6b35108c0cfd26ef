#include "levelscreen/windows/UIMatch3TaskWindow.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOLevel.h"
#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "engine/data/FieldText.h"
#include "game/Boosters.h"
#include "game/FUEController.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "game/settings/BoostersSettings.h"
#include "levelscreen/windows/GoalRow.h"
#include "match3/levels/LevelFlow.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "settings/GameSettings.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIComingSoonPopup.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using game::FromMatch3;
using game::FUEController;
using match3::LevelLoadController;

FIELDS(UIMatch3TaskWindow, LevelTasksContainer, LevelTaskTemplate)
METHODS(UIMatch3TaskWindow, StartLevel)

UIMatch3TaskWindow* UIMatch3TaskWindow::Find() {
    return ui::UIMainController::FindWindow<UIMatch3TaskWindow>(
        LevelLoadController::WindowName(core::UIConstants::WINDOW_TASK_FOR_LEVEL));
}

// --- opening

static ui::UIBaseWindow* FindMade() {
    return ui::UIMainController::FindMadeWindow(
        LevelLoadController::WindowName(core::UIConstants::WINDOW_TASK_FOR_LEVEL));
}

bool UIMatch3TaskWindow::HasShown(const game::PlayedLevel& played) {
    const auto* window = dynamic_cast<const UIMatch3TaskWindow*>(FindMade());
    return window && window->level.number == played.number && window->level.type == played.type &&
           window->level.key == played.key;
}

bool UIMatch3TaskWindow::Open(game::PlayedLevel level, FromMatch3 openedFrom) {
    game::Place::SetLevel(std::move(level));
    UIMatch3TaskWindow* window = Find();
    if (window) {
        window->fromMatch3 = openedFrom;
        window->OpenWindow();
    }
    return window != nullptr;
}

void UIMatch3TaskWindow::OpenWindow() {
    SetTasks();
    level = game::Place::Level();
    LevelNum->SetText(Title(core::Language::Get("TasksForLevelWindow.TitleFmt", "Common"), level));
    UpdateBoosters();
    BoosterChoiceWindow::OpenWindow();
    CheckForFUE();
    ReportOpened();
}

void UIMatch3TaskWindow::ReportOpened() const {
    analytics::DTOLevel report{.levelId = level.number, .key = level.key, .type = level.type};
    if (level.IsABTest()) {
        report.isABLevel = true;
        report.ABGroupName = level.groupId;
        report.ABVariant = level.variant->id;
    }
    analytics::AnalyticsController::Call(&analytics::ILevelHandler::LevelOpened, report);
}

void UIMatch3TaskWindow::SetTasks() {
    GoalRow::Show(*LevelTasksContainer, *LevelTaskTemplate,
                  LevelLoadController::GetLevelTasks(LevelLoadController::CurrentLevel));
}

// --- what is new among the boosters is explained once, here where they are chosen

static void ExplainNewBooster(core::BoosterType type) {
    const std::string key = FUEController::GetUnlockBoosterFUEKey(type);
    if (FUEController::IsFUEScheduled(key)) {
        FUEController::ClearScheduledFUE(key);
        FUEController::ShowNow(key);
    }
}

static void ExplainFreeBoosters() {
    const std::string key = game::FUEConstants::FUE_NAME_UNLIMITED_BOOSTERS;
    if (!FUEController::IsFUEScheduled(key)) {
        FUEController::ShowNow(key);
    }
}

void UIMatch3TaskWindow::CheckForFUE() {
    const game::Boosters* boosters = game::Boosters::Instance();
    if (!boosters) {
        return;
    }
    core::BoosterType type;
    const bool isAnyNew = boosters->BoostersSettings->IsNewBoosterUnlocked(
        game::LevelLines::Instance()->GetMatch3Level(), type);
    const bool isAnyFree = std::ranges::any_of(boosterElements, [&](const auto& booster) {
        return boosters->IsActiveUnlimitedBooster(booster->boosterType);
    });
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

// What was chosen already waits for the player's return.
void UIMatch3TaskWindow::ShowBankPopup(core::BoosterType type) {
    BoosterChoiceWindow::CloseWindow();
    shop::Bank::Visit(source, engine::NameOf(type), [self = engine::Ref(this)] {
        if (self) {
            Open(self->level, self->fromMatch3);
        }
        if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
            park->HideBottomElements();
        }
    });
}

// --- leaving

// What was chosen goes along.
void UIMatch3TaskWindow::StartLevel() {
    game::Place::ToLevel(level);
    BoosterChoiceWindow::CloseWindow();
}

void UIMatch3TaskWindow::CloseWindow() {
    game::Boosters* boosters = game::Boosters::Instance();
    if (boosters) {
        boosters->ClearSelectedBoosters();
    }
    if (fromMatch3 == FromMatch3::Yes && boosters) {
        match3::QuitMatch3Level();
    } else if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
        park->ShowDefaultPanel();
    }
    BoosterChoiceWindow::CloseWindow();
}

}  // namespace levelscreen
