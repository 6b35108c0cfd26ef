#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "events/kinds/DailyTasksSequenceEventItem.h"
#include "events/tasks/TaskSequenceView.h"
#include "events/windows/UISpecialEventPopup.h"

namespace events {

// The window of a DailyTasksSequenceEventItem. What the task has earned comes by itself, and then
// the next one. Its progressBar says which of them it is.
class UIDailyTaskSequenceEventPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Ref<TaskSequenceView> _taskView;
    float _rewardShowDelay = 1;  // seconds
    ui::WindowName _rewardPopupName = HandOut::Hamper;

protected:
    void UpdateElements() override {
        UISpecialEventPopup::UpdateElements();
        UpdateTaskView();
        if (Task() && Task()->IsDone()) {
            core::InvokeHelper::Invoke(
                engine::IfAlive(this, &UIDailyTaskSequenceEventPopup::FinishTaskAndReceiveReward),
                _rewardShowDelay);
        }
    }

private:
    DailyTasksSequenceEventItem& Event() const {
        return dynamic_cast<DailyTasksSequenceEventItem&>(*Item());
    }
    DailyTaskSubEventItem* Task() const { return Event().GetCurrentRuntimeTask(); }

    void UpdateTaskView() {
        if (Task()) {
            Say(Task()->IsDone() ? ".Win" : ".Line");
            _taskView->SetDataRuntime(*Task());
        }
        if (progressBar) {
            const int index = Event().GetCurrentIndex();
            progressBar->ShowAt(static_cast<int>(Event().tasks.size()), index);
        }
    }
    // The player may have closed the window meanwhile.
    void FinishTaskAndReceiveReward() {
        if (Task()) {
            Event().TakeReward(*Task(), {.popup = _rewardPopupName,
                                         .queue = IsWindowVisible() ? Queue::No : Queue::Yes,
                                         .closed = [self = engine::Ref(this)](const auto&) {
                                             if (self) {
                                                 self->UpdateTaskView();
                                             }
                                         }});
        }
    }
};

FIELDS(UIDailyTaskSequenceEventPopup, _taskView, _rewardShowDelay, _rewardPopupName)

}  // namespace events
