#include "events/tasks/DailyTaskSubEventItem.h"

#include "events/tasks/IDailyTaskEventItem.h"

namespace events {

FIELDS(DailyTaskSubEventItem, complexity, maxProgress, reward, _skipPrice, localization,
       tasksElements)

std::int64_t DailyTaskSubEventItem::EndDate() const {
    const std::int64_t own = SpecialEventItem::EndDate();
    return own != 0 && ParentEventItem ? ParentEventItem->EndDate() : own;
}

void DailyTaskSubEventItem::StartEvent() {
    if (!IsStarted()) {
        SetStartDate(ParentEventItem->StartDate());
        SetEndDate(ParentEventItem->EndDate());
        SpecialEventItem::StartEvent();
    }
}

std::vector<match3::ICoreTaskLogic*> DailyTaskSubEventItem::GetCoreTaskLogics() const {
    return IsActive() ? SpecialEventItem::GetCoreTaskLogics()
                      : std::vector<match3::ICoreTaskLogic*>();
}

}  // namespace events
