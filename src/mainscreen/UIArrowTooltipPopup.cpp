#include "mainscreen/UIArrowTooltipPopup.h"

#include "core/util/InvokeHelper.h"
#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "engine/base/IfAlive.h"
#include "game/LevelLines.h"
#include "game/Purse.h"
#include "journal/quests/UIQuestsContainer.h"
#include "mainscreen/UIGameWindow.h"
#include "settings/GameSettings.h"
#include "story/graph/ActionManager.h"
#include "story/quests/Today.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

using core::InvokeHelper;
using core::UIConstants;
using story::ActionManager;
using story::Quest;
using ui::UIMainController;

FIELDS(UIArrowTooltipPopup, canvas, words)

// --- whether it is needed

static bool IsForNewPlayer() {
    const auto& arrow = core::Settings::Get<settings::GameSettings>().match3DefaultArrow;
    auto* gameUI = ui::MadeWindow<UIGameWindow>();
    return arrow.enable && gameUI && gameUI->hudElements->IsActive() &&
           game::LevelLines::Instance()->GetMatch3Level() <= arrow.maxLevel;
}

static Quest* FindQuestToPay() {
    story::Day* day = story::Today();
    if (day) {
        for (Quest* quest : day->GetAvailableQuests()) {
            if (quest->Status == Quest::State::Available && quest->EnoughCurrency()) {
                return quest;
            }
        }
    }
    return nullptr;
}

void UIArrowTooltipPopup::CheckState() {
    if (!IsForNewPlayer()) {
        return Disable();
    }
    if (ActionManager::Plays() && !waitsForScene) {
        waitsForScene = true;
        ActionManager::Instance()->AddOnFinishCallback(
            engine::IfAlive(this, &UIArrowTooltipPopup::WhenSceneIsOver));
    }
    quest = FindQuestToPay();
    Enable();
    UpdatePosition();
}

void UIArrowTooltipPopup::WhenSceneIsOver() {
    waitsForScene = false;
    CheckState();
}

void UIArrowTooltipPopup::Enable() {
    if (!_isEnabled) {
        _isEnabled = true;
        UIMainController::OnWindowOpened.Add(this, &UIArrowTooltipPopup::OnWindowOpened);
        UIMainController::OnWindowClosed.Add(this, &UIArrowTooltipPopup::OnWindowClose);
        game::Purse::Instance()->OnCurrencyChanged.Add(this,
                                                       &UIArrowTooltipPopup::OnCurrencyChanged);
    }
}

void UIArrowTooltipPopup::Disable() {
    if (!_isEnabled) {
        return;
    }
    _isEnabled = false;
    UIMainController::OnWindowOpened.Remove(this, &UIArrowTooltipPopup::OnWindowOpened);
    UIMainController::OnWindowClosed.Remove(this, &UIArrowTooltipPopup::OnWindowClose);
    if (game::Purse* purse = game::Purse::Instance()) {
        purse->OnCurrencyChanged.Remove(this, &UIArrowTooltipPopup::OnCurrencyChanged);
    }
    ClosePopupAccepted();
}

// --- where it points

// The button of that quest, when the journal shows it.
static engine::SceneObject* FindRow(const ui::UIBaseWindow& window, const Quest& quest) {
    auto* list = window.Object().Find<journal::UIQuestsContainer>();
    journal::UIQuestElement* row = list ? list->GetQuestElement(quest.GroupId) : nullptr;
    return row ? row->startButton->Parent() : nullptr;
}

static engine::SceneObject* LevelButton() {
    return ui::Window<UIGameWindow>()->anchorDefaultButton;
}

static engine::SceneObject* JournalButton() {
    const ui::IAnchor* button = UIMainController::Instance()->anchorController.GetAnchor("journal");
    return button ? button->Position() : nullptr;
}

// Over other windows it would be in the way.
void UIArrowTooltipPopup::UpdatePosition() {
    if (!_isEnabled) {
        return;
    }
    const ui::UIBaseWindow* window = UIMainController::Instance()->GetLastWindow();
    auto* tutorial = ui::MadeWindow<tutorials::UIGameFUEWindow>();
    if (ActionManager::Plays() || (tutorial && tutorial->IsWindowVisible())) {
        PointAt(nullptr, Direction::UD);
    } else if (!window) {
        PointAt(quest ? JournalButton() : LevelButton(), Direction::UD);
    } else {
        const bool isJournal = window->nameId == UIConstants::WINDOW_JOURNAL;
        PointAt(isJournal && quest ? FindRow(*window, *quest) : nullptr, Direction::RL);
    }
}

void UIArrowTooltipPopup::PointAt(engine::SceneObject* place, Direction direction) {
    static constexpr float Angles[] = {0, 180, 90, -90};
    target = place;
    from = direction;
    const bool isFirstLevel = game::LevelLines::Instance()->GetMatch3Level() == 1;
    words->SetActive(isFirstLevel && place == LevelButton());
    windowBase->SetAngles({0, 0, Angles[static_cast<int>(direction)]});
    if (!target) {
        ClosePopupAccepted();
    } else if (!IsWindowVisible()) {
        OpenPopup();
    }
}

// The tip lies at the nearest edge.
void UIArrowTooltipPopup::EachLateStep() {
    if (target) {
        auto corners = target->Rect()->WorldCorners();
        const int side[] = {2, 0, 3, 1};  // the corner where that edge begins
        const int first = side[static_cast<int>(from)];
        windowBase->SetWorldPosition((corners[first] + corners[(first + 1) % 4]) / 2);
        canvas->alpha = target->IsActive() ? 1 : 0;
    }
}

void UIArrowTooltipPopup::OnWindowOpened(ui::UIBaseWindow& window) {
    if (window.nameId == UIConstants::WINDOW_SCENE_LOADING_SCREEN) {
        Disable();
    } else if (&window != this) {
        UpdatePosition();
        // The journal's rows come right after.
        InvokeHelper::Invoke(engine::IfAlive(this, &UIArrowTooltipPopup::UpdatePosition), 0.4f);
    }
}

void UIArrowTooltipPopup::OnWindowClose(ui::UIBaseWindow& window) {
    if (&window != this) {
        CheckState();
    }
}

}  // namespace mainscreen
