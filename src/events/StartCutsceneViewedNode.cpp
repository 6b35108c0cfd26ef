#include <string>

#include "core/graph/ConditionNode.h"
#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/parts/StartCutscenePart.h"

namespace events {

// Whether the first scene of a live event was seen. That of one that doesn't run wasn't.
class StartCutsceneViewedNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    std::string id;
    bool viewed = true;

    bool GetState() const override {
        auto* event = EventController::Find<CompositeEventItem>(id);
        auto* scene = event ? event->GetPart<StartCutscenePart>() : nullptr;
        return (scene && scene->Viewed()) == viewed;
    }
};

FIELDS(StartCutsceneViewedNode, id, viewed)

}  // namespace events
