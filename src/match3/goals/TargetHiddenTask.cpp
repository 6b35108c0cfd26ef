/*
 * Lets things fly to the target piece itself, and collects nothing while that piece is gone or
 * inactive.
 */
#include "match3/goals/TargetHiddenTask.h"

namespace match3 {

FIELDS(TargetHiddenTask, target)

std::optional<float> TargetHiddenTask::DoCollectAction(const CollectItemData& item) {
    if (!IsThere()) {
        return std::nullopt;
    }
    return FlyEffect(item, target->WorldPosition(), target->WorldPosition());
}

}  // namespace match3
