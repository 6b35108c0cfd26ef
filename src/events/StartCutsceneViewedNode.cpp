#include <string>

#include "core/graph/ConditionNode.h"

namespace events {

// Whether the first scene of a live event was seen. That of one that doesn't run wasn't.
class StartCutsceneViewedNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    std::string id;
    bool viewed = true;

    // Awaits StartCutscenePart: that of the CompositeEventItem of this id, when EventController has
    // one, tells whether it was Viewed.
    bool GetState() const override { return !viewed; }
};

FIELDS(StartCutsceneViewedNode, id, viewed)

}  // namespace events
