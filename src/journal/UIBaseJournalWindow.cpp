#include "journal/UIBaseJournalWindow.h"

#include <algorithm>

namespace journal {

FIELDS(UIBaseJournalWindow, InputBlocker)

void UIBaseJournalWindow::BlockInput(const engine::SceneObject* locker) {
    if (std::ranges::find(_lockerList, locker) == _lockerList.end()) {
        _lockerList.push_back(locker);
    }
    InputBlocker->SetActive(true);
}

void UIBaseJournalWindow::UnlockInput(const engine::SceneObject* locker) {
    std::erase(_lockerList, locker);
    InputBlocker->SetActive(!_lockerList.empty());
}

}  // namespace journal
