#include <algorithm>

#include "park/ParkNames.h"
#include "park/characters/Characters.h"
#include "story/graph/ActionNode.h"
#include "story/people/FromFarAway.h"

namespace story {

using engine::Vec3;
using park::BaseCharacter;
using park::Characters;
using park::MovementController;

struct GoToCharacterData {
    REFLECTED()
    park::PersonName CharacterName;
    int DirectionToLookAfter = 0;
    float x = 0;
    float y = 0;  // away from us
    float Speed = 0;

    Vec3 Target() const { return {x, 0, y}; }
    void Send(MovementController& walker, float speed) const {
        walker.MoveToTarget(Target(), speed, DirectionToLookAfter);
    }
};

struct GoToCharacterNamedData {
    REFLECTED()
    park::PersonName CharacterName;
    int DirectionToLookAfter = 0;
    park::PlaceName PointName;
    float Speed = 0;

    Vec3 Target() const { return Characters::FindPoint(CharacterName, PointName); }
    void Send(MovementController& walker, float speed) const {
        walker.MoveToTarget(PointName, speed, DirectionToLookAfter);
    }
};

// Several walk at once, and are waited for. Who isn't in the park yet stands there at once, and so
// do all when the scene is skipped.
template <class Data>
class WalkTogetherNode : public WaitNode, public CanHurry {
public:
    std::vector<Data> characterDatas;

    void Start() override {
        ActionNode::Start();
        Send(Speed::Walking);
    }
    void Hurry() override {
        for (engine::Ref<MovementController>& walker : _characters) {
            if (walker) {
                walker->ArriveWithin(Seconds);
            }
        }
    }
    void ForceFinish() override {
        bool wereThere = IsCompleted();
        ActionNode::ForceFinish();
        if (!wereThere) {
            Send(Speed::AtOnce);
        }
    }
    bool IsOver() override {
        return std::ranges::none_of(_characters,
                                    [](auto& walker) { return walker && walker->IsMoving; });
    }

private:
    enum class Speed { Walking, AtOnce };

    void Send(Speed speed) {
        _characters.clear();
        for (const Data& data : characterDatas) {
            BaseCharacter* character = Characters::FindCharacter(data.CharacterName);
            if (!character) {
                character = Characters::CreateCharacterInScene(data.CharacterName, data.Target(), 0,
                                                               Characters::Idle::On);
            }
            if (character && character->MovementController) {
                _characters.emplace_back(character->MovementController);
                MovementController& walker = *character->MovementController;
                data.Send(walker, speed == Speed::AtOnce ? 0 : data.Speed);
                if (IsWaitedFor(*this, data.Speed)) {
                    walker.ArriveWithin(LongestWalk);
                }
            }
        }
    }

    std::vector<engine::Ref<MovementController>> _characters;
};

class GoToCharactersNode : public WalkTogetherNode<GoToCharacterData> {
    REFLECTED(WaitNode)
};
class GoToCharactersNamedNode : public WalkTogetherNode<GoToCharacterNamedData> {
    REFLECTED(WaitNode)
};

FIELDS(GoToCharacterData, CharacterName, DirectionToLookAfter, x, y, Speed)
FIELDS(GoToCharacterNamedData, CharacterName, DirectionToLookAfter, PointName, Speed)
FIELDS(GoToCharactersNode, characterDatas)
FIELDS(GoToCharactersNamedNode, characterDatas)

}  // namespace story
