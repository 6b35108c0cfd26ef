#pragma once

#include <algorithm>
#include <string>

#include "park/ParkNames.h"
#include "park/characters/Characters.h"
#include "story/graph/ActionNode.h"
#include "story/people/FromFarAway.h"

namespace story {

// Somebody walks, and the scene goes on when he stands: where he was to go, or where he is if there
// is no way. Who skips the scene finds them there at once.
class WalkNode : public WaitNode, public CanHurry {
    REFLECTED(WaitNode)

    park::PersonName CharacterName;
    int DirectionToLookAfter = 0;
    float Speed = 0;

    void Start() override {
        ActionNode::Start();
        park::BaseCharacter* character = FindWalker(Whose(CharacterName));
        _characterMoveController = character ? character->MovementController : nullptr;
        if (_characterMoveController) {
            SendOff(*_characterMoveController);
        }
    }
    bool IsOver() override {
        return !_characterMoveController || !_characterMoveController->IsMoving;
    }
    void Hurry() override {
        if (_characterMoveController) {
            _characterMoveController->ArriveWithin(Seconds);
        }
    }
    void Finish() override {
        if (_characterMoveController) {
            _characterMoveController->Stop();
        }
        WaitNode::Finish();
    }
    void ForceFinish() override {
        bool wasThere = IsCompleted();
        WaitNode::ForceFinish();
        park::BaseCharacter* character = wasThere ? nullptr : FindWalker(Whose(CharacterName));
        if (character && character->MovementController) {
            constexpr float AtOnce = 0;
            Walk(*character->MovementController, AtOnce);
        }
    }

protected:
    virtual void Walk(park::MovementController& walker, float speed) = 0;
    virtual park::BaseCharacter* FindWalker(const std::string& name) {
        return park::Characters::GetCharacterByName(name);
    }

private:
    void SendOff(park::MovementController& walker) {
        if (!IsWaitedFor(*this, Speed)) {
            return Walk(walker, Speed);
        }
        // Who runs already doesn't slow down for the rest of his way.
        Walk(walker, std::max(Speed, walker.GetCurrentSpeed()));
        walker.ArriveWithin(LongestWalk);
    }

    engine::Ref<park::MovementController> _characterMoveController;
};

}  // namespace story
