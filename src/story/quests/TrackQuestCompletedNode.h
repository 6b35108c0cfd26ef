#pragma once

#include "story/graph/ActionNode.h"
#include "story/quests/Quest.h"

namespace story {

// Reports to the statistics that a quest is complete. Each quest puts one behind its last scene; in
// a file it means the quest whose scene it is.
class TrackQuestCompletedNode : public InstantNode {
    REFLECTED(InstantNode)

    engine::Ref<Quest> quest;

    static std::unique_ptr<TrackQuestCompletedNode> Of(Quest& quest);

    void Apply() override;
};

}  // namespace story
