/*
 * Keeps a list of those who block taps on a journal window, and shows the blocker for as long as
 * that list isn't empty. The window takes part itself under the null entry: closing adds it and
 * opening removes it, so a block held by someone else outlasts a reopening.
 */
#include "journal/UIBaseJournalWindow.h"

#include <algorithm>

#include "core/util/UIConstants.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace journal {

FIELDS(UIBaseJournalWindow, InputBlocker)
METHODS(UIBaseJournalWindow, TellBlockedTap)

void UIBaseJournalWindow::BlockInput(const engine::SceneObject* locker) {
    // A locker is listed once however often it blocks, so a single UnlockInput() frees it.
    if (std::ranges::find(_lockerList, locker) == _lockerList.end()) {
        _lockerList.push_back(locker);
    }
    InputBlocker->SetActive(true);
}

void UIBaseJournalWindow::UnlockInput(const engine::SceneObject* locker) {
    std::erase(_lockerList, locker);
    InputBlocker->SetActive(!_lockerList.empty());
}

void UIBaseJournalWindow::OpenWindow() {
    UISimpleWindow::OpenWindow();
    UnlockInput(nullptr);
}

void UIBaseJournalWindow::CloseWindow() {
    UISimpleWindow::CloseWindow();
    BlockInput(nullptr);
    if (auto* screen = ui::UIMainController::FindMadeWindow<ui::IGameScreen>(
            core::UIConstants::WINDOW_GAME_UI)) {
        screen->ShowDefaultPanel();
    }
}

}  // namespace journal
