#pragma once

#include "match3/goals/CollectingTask.h"

namespace match3 {

// A goal with a slot in the HUD, to which things fly.
class PanelCollectingTask : public CollectingTask {
    REFLECTED(CollectingTask)

protected:
    std::optional<float> DoCollectAction(const CollectItemData& item) override;
    // Where its slot is; none, and said in the log, when it has none.
    std::optional<engine::Vec3> SlotPlace() const;
};

// Parts of a photo fly there themselves.
class PhotopartPanelCollectingTask : public PanelCollectingTask {
    REFLECTED(PanelCollectingTask)

protected:
    std::optional<float> DoCollectAction(const CollectItemData& item) override;
};

}  // namespace match3
