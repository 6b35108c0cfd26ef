#include "events/tasks/IDailyTaskEventItem.h"

#include <utility>

#include "analytics/AnalyticsController.h"
#include "analytics/DTODailyTask.h"
#include "assets/bundles/FullBundleVersion.h"
#include "game/LevelLines.h"
#include "game/purchases/IAPHistory.h"

namespace events {

FIELDS(SDailyTask, id, progress, endDate, rewarded)
FIELDS(IDailyTaskEventItem)

// --- tasks

std::unique_ptr<DailyTaskSubEventItem> IDailyTaskEventItem::Copy(
    const DailyTaskSubEventItem& task) {
    return std::unique_ptr<DailyTaskSubEventItem>(
        static_cast<DailyTaskSubEventItem*>(task.Clone().release()));
}

DailyTaskSubEventItem& IDailyTaskEventItem::Hold(std::unique_ptr<DailyTaskSubEventItem> task) {
    task->ParentEventItem = this;
    Adopt(task->reward, task->id);
    return *runtimeActiveTasks.emplace_back(std::move(task));
}

void IDailyTaskEventItem::Release(DailyTaskSubEventItem& task) {
    task.EndEvent();
    std::erase_if(runtimeActiveTasks, [&](std::unique_ptr<DailyTaskSubEventItem>& one) {
        const bool isIt = one.get() == &task;
        if (isIt) {
            ended.push_back(std::move(one));
        }
        return isIt;
    });
    OnSubTaskEnd(task);
    task.Clear();
}

void IDailyTaskEventItem::StartSubTask(DailyTaskSubEventItem& task) {
    task.Progress = task.PrevProgress = task.ProgressBeforeLevel = 0;
    task.StartEvent();
    OnSubTaskStart(task);
    ReportStart(task);
    OnUpdateEvent();
}

void IDailyTaskEventItem::TakeReward(DailyTaskSubEventItem& task, events::HandOut how) {
    if (task.IsRewardDue()) {
        events::HandOut::Give(
            task.reward,
            [this, &task] {
                task.isRewardReceived = true;
                EndSubTask(task);
            },
            std::move(how));
    }
}

// --- what the event is told goes on to its tasks

// Whoever hears of it may change the list.
std::vector<engine::Ref<DailyTaskSubEventItem>> IDailyTaskEventItem::Started() const {
    std::vector<engine::Ref<DailyTaskSubEventItem>> started;
    for (const auto& task : runtimeActiveTasks) {
        if (!task->IsReadyToStart()) {
            started.emplace_back(task.get());
        }
    }
    return started;
}

void IDailyTaskEventItem::Init() {
    CollectEventItem::Init();
    for (auto& task : Started()) {
        task->Init();
    }
}

void IDailyTaskEventItem::UpdateEvent() {
    CollectEventItem::UpdateEvent();
    for (auto& task : Started()) {
        task->UpdateEvent();
    }
}

void IDailyTaskEventItem::EndEvent() {
    CollectEventItem::EndEvent();
    for (auto& task : Started()) {
        task->EndEvent();
        TakeReward(*task, {});
    }
}

void IDailyTaskEventItem::Clear() {
    for (const auto& task : runtimeActiveTasks) {
        task->Clear();
    }
    CollectEventItem::Clear();
}

std::vector<match3::ICoreTaskLogic*> IDailyTaskEventItem::GetCoreTaskLogics() const {
    std::vector<match3::ICoreTaskLogic*> lent = CollectEventItem::GetCoreTaskLogics();
    for (const auto& task : runtimeActiveTasks) {
        std::ranges::copy(task->GetCoreTaskLogics(), std::back_inserter(lent));
    }
    return lent;
}

// --- what is saved

SDailyTask IDailyTaskEventItem::ToSave(const DailyTaskSubEventItem& task) {
    return {task.id, task.Progress, task.EndDate(), task.isRewardReceived};
}

void IDailyTaskEventItem::LoadTask(const SDailyTask& saved, const DailyTaskSubEventItem* original) {
    if (original) {
        DailyTaskSubEventItem& task = Hold(Copy(*original));
        task.Progress = task.PrevProgress = task.ProgressBeforeLevel = saved.progress;
        task.SetEndDate(saved.endDate);
        task.isRewardReceived = saved.rewarded;
    }
}

// --- statistics

void IDailyTaskEventItem::ReportStart(const DailyTaskSubEventItem& task) const {
    analytics::AnalyticsController::Call(&analytics::IDailyTaskHandler::StartDailyTask,
                                         {.fullBundleVer = assets::FullBundleVersion(),
                                          .taskId = task.id,
                                          .levelId = game::LevelLines::Instance()->GetMatch3Level(),
                                          .complexity = task.complexity,
                                          .isDepositor = game::IAPHistory::Saved().IsDepositor(),
                                          .maxProgress = task.maxProgress});
}

void IDailyTaskEventItem::ReportEnd(const DailyTaskSubEventItem& task) const {
    analytics::AnalyticsController::Call(&analytics::IDailyTaskHandler::EndDailyTask,
                                         {.fullBundleVer = assets::FullBundleVersion(),
                                          .taskId = task.id,
                                          .levelId = game::LevelLines::Instance()->GetMatch3Level(),
                                          .complexity = task.complexity,
                                          .isDepositor = game::IAPHistory::Saved().IsDepositor(),
                                          .isCompleted = task.IsDone(),
                                          .maxProgress = task.maxProgress,
                                          .progress = task.Progress});
}

}  // namespace events
