#pragma once

#include "engine/scene/SceneObject.h"
#include "match3/goals/CollectingTask.h"

namespace match3 {

// A piece's own goal: things fly to the piece. The level is won without it.
class TargetHiddenTask : public CollectingTask {
    REFLECTED(CollectingTask)

    engine::Ref<engine::SceneObject> target;

    bool IsThere() const override { return target && target->IsActive(); }
    bool IsNeedToComplete() const override { return false; }
    bool Main() const override { return false; }

protected:
    std::optional<float> DoCollectAction(const CollectItemData& item) override;
};

}  // namespace match3
