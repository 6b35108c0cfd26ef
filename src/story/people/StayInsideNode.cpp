#include "park/ParkNames.h"
#include "park/characters/Characters.h"
#include "story/graph/TimedNode.h"

namespace story {

using park::BaseCharacter;

// Somebody has gone into a house, and comes out later.
class StayInsideNode : public TimedNode {
    REFLECTED(TimedNode)

    park::PersonName characterName;

    void Start() override {
        TimedNode::Start();
        Be(BaseCharacter::Where::Inside);
    }
    void Finish() override {
        TimedNode::Finish();
        Be(BaseCharacter::Where::Outside);
    }
    void ForceFinish() override {
        TimedNode::ForceFinish();
        Be(BaseCharacter::Where::Outside);
    }

private:
    void Be(BaseCharacter::Where where) const {
        if (BaseCharacter* character = park::Characters::FindCharacter(Whose(characterName))) {
            character->Be(where);
        }
    }
};

FIELDS(StayInsideNode, characterName)

}  // namespace story
