#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "tutorials/ShowFueNode.h"

namespace events {

// For players who have a team; others are led to one by the event's icon. The save knows it before
// the server has answered.
class TeamShowFueNode : public tutorials::ShowFueInQueNode {
    REFLECTED(tutorials::ShowFueInQueNode)

protected:
    bool ShowFUE() override {
        return game::Saved<game::ProgressData>().teamData.teamId != 0 &&
               tutorials::ShowFueInQueNode::ShowFUE();
    }
};

FIELDS(TeamShowFueNode)

}  // namespace events
