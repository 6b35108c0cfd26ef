#include "mainscreen/UIArrowTooltipPopup.h"

#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "engine/base/IfAlive.h"
#include "game/LevelLines.h"
#include "game/Purse.h"
#include "journal/quests/UIQuestsContainer.h"
#include "mainscreen/UIGameWindow.h"
#include "settings/GameSettings.h"
#include "story/graph/ActionManager.h"
#include "story/quests/QuestSystem.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

using core::UIConstants;
using story::ActionManager;
using story::Quest;
using ui::UIMainController;

FIELDS(UIArrowTooltipPopup, canvas)

// --- whether it is needed

static bool IsForNewPlayer() {
    const auto& arrow = core::Settings::Get<settings::GameSettings>().match3DefaultArrow;
    auto* gameUI = ui::MadeWindow<UIGameWindow>();
    return arrow.enable && gameUI && gameUI->hudElements->IsActive() &&
           game::LevelLines::Instance()->GetMatch3Level() <= arrow.maxLevel;
}

static Quest* FindQuestToPay() {
    auto* quests = story::QuestSystem::Instance();
    story::Chapter* chapter = quests ? quests->GetCurrentChapter() : nullptr;
    story::Day* day = chapter ? chapter->GetCurrentDay() : nullptr;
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

static engine::SceneObject* FindPriceOf(const Quest& quest, const ui::UIBaseWindow& journal) {
    auto* list = journal.Object().Find<journal::UIQuestsContainer>();
    journal::UIQuestElement* row = list ? list->GetQuestElement(quest.GroupId) : nullptr;
    return row ? row->startButton : nullptr;
}

// Over windows other than the journal it would be in the way.
void UIArrowTooltipPopup::UpdatePosition() {
    const ui::UIBaseWindow* open = UIMainController::Instance()->GetLastWindow();
    if (ActionManager::Plays() || open) {
        const bool isJournal = open && open->nameId == UIConstants::WINDOW_JOURNAL;
        engine::SceneObject* price = isJournal && quest ? FindPriceOf(*quest, *open) : nullptr;
        return price ? PointAt(price, Direction::RL) : ClosePopupAccepted();
    }
    const UIGameWindow& gameUI = *ui::Window<UIGameWindow>();
    PointAt(quest ? gameUI.anchorJournalButton : gameUI.anchorDefaultButton, Direction::UD);
}

void UIArrowTooltipPopup::PointAt(engine::SceneObject* place, Direction direction) {
    target = place;
    SetPositionAndRotation(place->WorldPosition(), direction);
    if (!IsWindowVisible()) {
        OpenPopup();
    }
}

void UIArrowTooltipPopup::SetPositionAndRotation(engine::Vec3 position, Direction direction) {
    static constexpr float Angles[] = {0, 180, 90, -90};
    windowBase->SetWorldPosition(position);
    windowBase->SetAngles({0, 0, Angles[static_cast<int>(direction)]});
}

void UIArrowTooltipPopup::EachLateStep() {
    if (target) {
        windowBase->SetWorldPosition(target->WorldPosition());
        canvas->alpha = target->IsActive() ? 1 : 0;
    }
}

void UIArrowTooltipPopup::OnWindowOpened(ui::UIBaseWindow& window) {
    if (window.nameId == UIConstants::WINDOW_SCENE_LOADING_SCREEN) {
        Disable();
    } else if (&window != this) {
        UpdatePosition();
    }
}

void UIArrowTooltipPopup::OnWindowClose(ui::UIBaseWindow& window) {
    if (&window != this) {
        CheckState();
    }
}

}  // namespace mainscreen
