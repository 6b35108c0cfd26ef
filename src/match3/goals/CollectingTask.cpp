/*
 * Counts the items of a goal twice, as they set off and as they arrive, so that it stops taking
 * more while the last ones still fly. CollectAction raises the first count and waits for the
 * flight that DoCollectAction starts. Arrive then raises the second and reports completion.
 */
#include "match3/goals/CollectingTask.h"

#include <algorithm>

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/events/Handlers.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/moves/Flight.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(CollectingTask)

void CollectingTask::SetCollected(int count) {
    _collected = count;
    // With 3 there and 2 on the way, an arrival sets 4, and the larger 5 stays.
    _collectedWithoutFly = std::max(_collectedWithoutFly, count);
    OnUpdate(*this);
}

void CollectingTask::SetNeed(int count) {
    _need = count;
    OnUpdate(*this);
}

void CollectingTask::SetPriority(int priority) {
    _priority = priority;
    OnUpdate(*this);
}

bool CollectingTask::CanReplace(int id) const {
    return id != TargetId || ChipSet::HasChip(id);
}

engine::Routine CollectingTask::CollectAction(CollectItemData item) {
    BusyHold busy = SessionAssistant::processing.Take("goal");
    // Counted before the flight begins, so Complete includes it meanwhile; without a way it is
    // taken back below.
    ++_collectedWithoutFly;
    if (std::optional<float> seconds = DoCollectAction(item)) {
        if (*seconds > 0) {
            co_await engine::Seconds(*seconds);
        }
        Arrive();
    } else {
        --_collectedWithoutFly;
    }
    EventManager::Notify(&ICollectHandler::Collect, TargetId, _collected, _need, Complete());
}

void CollectingTask::Arrive() {
    SetCollected(_collected + 1);
    // The flag keeps OnComplete to one call, even if the need is raised and reached again.
    if (CompleteProcces() && !_completeEventInvoke) {
        _completeEventInvoke = true;
        OnComplete(*this);
    }
}

float CollectingTask::FlyEffect(const CollectItemData& item, engine::Vec3 goal,
                                engine::Vec3 shownGoal) {
    constexpr float Speed = 8, SoundDelay = 0.1f;
    if (item.simple) {
        return 0;
    }
    // The time is measured to goal, though the effect flies to shownGoal.
    float seconds = Flight::Seconds(item.bornPos, goal, Speed);
    Show::Fly(item.prefabName, item.bornPos, shownGoal, seconds);
    Show::Sound(Constants::MATCH_FLY, SoundDelay);
    return seconds;
}

}  // namespace match3
