#include "core/graph/ConditionNode.h"
#include "game/LevelLines.h"
#include "story/graph/CompareType.h"

namespace story {

// How many levels were won or lost since the game was started.
class SessionAttemptsConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    int SessionAttempts = 0;
    story::CompareType CompareType = story::CompareType::Greater;

    void Update() override {
        _state = CompareTypeUtility::Compare(
            CompareType, game::LevelLines::Instance()->sessionAttempts, SessionAttempts);
    }
};

FIELDS(SessionAttemptsConditionNode, SessionAttempts, CompareType)

}  // namespace story
