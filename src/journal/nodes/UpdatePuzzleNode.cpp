#include "journal/puzzle/PuzzleSystem.h"
#include "story/graph/ActionNode.h"

namespace journal {

// Uncovers what the quests have earned of the day's picture. That happens by itself, too, as soon
// as a scene is over.
class UpdatePuzzleNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    void Apply() override {
        if (PuzzleSystem* puzzle = PuzzleSystem::Instance()) {
            puzzle->UpdatePuzzleData();
        }
    }
};

FIELDS(UpdatePuzzleNode)

}  // namespace journal
