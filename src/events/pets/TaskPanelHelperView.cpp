#include "events/pets/TaskPanelHelperView.h"

#include <algorithm>
#include <utility>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "match3/goals/TaskDataBase.h"

namespace events {

FIELDS(TaskPanelHelperView, _progressBar, _goal, _chipBornPosition, _almostCollectedBoosterValue,
       _boosterFlightDelay, OnCollectedTile, OnAlmostCollectedBooster, OnCollectedBooster)

void TaskPanelHelperView::SetGoal(int id) {
    if (const auto* goals = core::Settings::Find<match3::TaskDataBase>()) {
        _goal->picture = goals->GetIconByID(id);
    }
}

void TaskPanelHelperView::SetGoalsCollectCount(int count, int need) {
    const int shown = std::min(count, need);
    _progressBar->MoveTo(need, shown, std::exchange(_currentProgress, count));
    if (count == _almostCollectedBoosterValue) {
        OnAlmostCollectedBooster();
    } else if (count > 0 && count != need) {
        OnCollectedTile();
    }
}

void TaskPanelHelperView::OnThrowBomb() {
    throwing = Throw().Start();
}

engine::Routine TaskPanelHelperView::Throw() {
    OnCollectedBooster();
    co_await engine::Seconds(_boosterFlightDelay);
}

// It lies on a canvas that stands in the world of the board.
engine::Vec3 TaskPanelHelperView::GetBornChipPosition() const {
    return engine::Vec3(_chipBornPosition->WorldPosition().Flat());
}

}  // namespace events
