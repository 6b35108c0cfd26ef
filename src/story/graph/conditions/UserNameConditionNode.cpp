#include "core/graph/ConditionNode.h"
#include "game/GameController.h"

namespace story {

// Whether the player has typed that name. Who has typed none has no name, not even an empty one.
class UserNameConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    bool equals = true;
    std::string UserName;

    void Update() override {
        std::string name = game::GameController::Instance()->GetUserInput("name");
        _state = (!name.empty() && name == UserName) == equals;
    }
};

FIELDS(UserNameConditionNode, equals, UserName)

}  // namespace story
