#include "events/tasks/UIVelmPartyTaskWindow.h"

#include <algorithm>
#include <utility>

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "events/EventController.h"
#include "events/kinds/BaseVelmPartyEventItem.h"
#include "events/parts/RewardPart.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIComingSoonPopup.h"

namespace events {

FIELDS(UIVelmPartyTaskWindow, _rewardWindowId, _tasksView, _tabs, _progressBar, _helpersObjects,
       goals, descriptionText)
METHODS(UIVelmPartyTaskWindow, SetDay)

BaseVelmPartyEventItem& UIVelmPartyTaskWindow::Party() const {
    return dynamic_cast<BaseVelmPartyEventItem&>(*Item());
}

void UIVelmPartyTaskWindow::Init(CompositeEventItem& item) {
    UICollectEventWindowBase::Init(item);
    rewardsShown = Party().GetRewardedTasksCount();
}

void UIVelmPartyTaskWindow::OpenWindow() {
    UICollectEventWindowBase::OpenWindow();
    if (!Item()) {
        return;  // somebody has opened it by its name alone
    }
    Party().StartNewTasksIfPossible();
    _currentDayTab = FindDayToDo();
    hasHelped = false;
    UpdateContent();
    ReceiveGiftIfPossible();
}

// --- days

int UIVelmPartyTaskWindow::MaxAvailableTabNumber() const {
    return Party().DaysStarted();
}

// Where a reward waits that nobody has seen yet, else the last day with something to do.
int UIVelmPartyTaskWindow::FindDayToDo() const {
    int day = 1;
    for (const auto& task : Party().RuntimeActiveTasks()) {
        if (task->IsRewardDue() && task->PrevProgress < task->maxProgress) {
            return Party().GetTaskDay(*task);
        }
        if (!task->isRewardReceived) {
            day = Party().GetTaskDay(*task);
        }
    }
    return day;
}

void UIVelmPartyTaskWindow::SetDay(int day) {
    Party().StartNewTasksIfPossible();
    if (day > MaxAvailableTabNumber()) {
        if (auto* note = ui::Window<ui::UIComingSoonPopup>()) {
            const std::string text = core::Language::Get(Item()->id + ".Locked", "Events");
            note->SetData(engine::Format(text, day)).OpenWindow();
        }
        return;
    }
    _currentDayTab = day;
    ShowDay();
}

// That of its tab, by its place among them.
int UIVelmPartyTaskWindow::StateOf(int day) const {
    enum { Other, Chosen, Closed, Due };
    if (day == _currentDayTab) {
        return Chosen;
    }
    if (day > MaxAvailableTabNumber()) {
        return Closed;
    }
    const bool isDue = std::ranges::any_of(Party().RuntimeActiveTasks(), [&](const auto& task) {
        return task->IsRewardDue() && Party().GetTaskDay(*task) == day;
    });
    return isDue ? Due : Other;
}

void UIVelmPartyTaskWindow::ShowDay() {
    const auto& tasks = Party().RuntimeActiveTasks();
    std::size_t next = Party()._tasksInOneDay * (_currentDayTab - 1);
    for (TaskView* view : _tasksView) {
        view->Object().SetActive(next < tasks.size());
        if (next < tasks.size()) {
            view->SetDataRuntime(*tasks[next++]);
        }
    }
    int day = 0;
    for (ui::UIStateElement* tab : _tabs) {
        ++day;
        tab->SetState(StateOf(day));
    }
    if (auto* helpers = _helpersObjects ? _helpersObjects->Find<ui::UIProgress>() : nullptr) {
        helpers->ShowAt(day, MaxAvailableTabNumber());
    }
}

// --- what it shows

void UIVelmPartyTaskWindow::UpdateContent() {
    const int total = Party().GetTotalTasksCount();
    const int now = Party().GetRewardedTasksCount();
    const int before = std::exchange(rewardsShown, now);
    for (ui::UIProgress* shown : _progressBar) {
        shown->MoveTo(total, now, before);
    }
    ShowNumbers(total);
    UIGift::Show(goals, m_RewardPart);
    ui::SetTextIfThere(descriptionText,
                       core::Language::Get(Item()->id + (hasHelped ? ".Win" : ".Line"), "Events"));
    ShowDay();
}

void UIVelmPartyTaskWindow::ShowTooltip(int index) {
    tooltipPosition = goals.at(index).gameObject;
    UICollectEventWindowBase::ShowTooltip(index);
}

// --- what the player does

void UIVelmPartyTaskWindow::ShowReward(DailyTaskSubEventItem& task) {
    hasHelped = true;
    Party().TakeReward(task, {.popup = _rewardWindowId,
                              .queue = Queue::No,
                              .closed = [self = engine::Ref(this)](const auto&) {
                                  if (self) {
                                      self->GoOn();
                                  }
                              }});
}

// The next day may open with what was done, and a gift may be due.
void UIVelmPartyTaskWindow::GoOn() {
    if (Party().StartNewTasksIfPossible()) {
        _currentDayTab = MaxAvailableTabNumber();
    }
    UpdateContent();
    ReceiveGiftIfPossible();
}

// With the last one the party is over.
void UIVelmPartyTaskWindow::ReceiveGiftIfPossible() {
    const int due = m_RewardPart->FindDue(Party().GetRewardedTasksCount());
    if (due < 0) {
        return;
    }
    m_RewardPart->ShowReward(
        due,
        [self = engine::Ref(this)](const auto&) {
            if (self) {
                self->UpdateContent();
                EventController::Instance()->UpdateEvents();
            }
        },
        Queue::No, _rewardWindowId);
}

}  // namespace events
