#include "core/graph/ConditionNode.h"
#include "core/util/Settings.h"
#include "game/LevelLines.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/conditions/LevelCondition.h"
#include "match3/moves/SessionAssistant.h"
#include "settings/GameSettings.h"
#include "story/graph/CompareType.h"

// What scenes and events ask of levels.

namespace match3 {

using core::ConditionNode;
using story::CompareType;

// Here, unlike everywhere else, Greater means "at least": "from level 20 on".
static bool CompareLevel(CompareType type, int level, int to) {
    return type == CompareType::Greater ? level >= to
                                        : story::CompareTypeUtility::Compare(type, level, to);
}

// How far the player is on a line of levels.
class Match3LevelConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    int LevelCount = 0;
    core::Match3Type match3Type = core::Match3Type::Default;
    std::string match3Key;
    story::CompareType CompareType = story::CompareType::Greater;

    void Update() override {
        _state = CompareLevel(CompareType,
                              game::LevelLines::Instance()->GetMatch3Level(match3Key, match3Type),
                              LevelCount);
    }
};

// Whether he is at its end: the first level that isn't there.
class Match3MaxLevelConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    core::Match3Type match3Type = core::Match3Type::Default;
    std::string match3Key;
    story::CompareType CompareType = story::CompareType::Greater;

    void Update() override {
        const auto& settings = core::Settings::Get<settings::GameSettings>();
        _state = CompareLevel(CompareType,
                              game::LevelLines::Instance()->GetMatch3Level(match3Key, match3Type),
                              settings.GetMaxMatch3Level(match3Type, match3Key));
    }
};

// Whether a level of that line is played, or was last.
class CoreTypeConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    core::Match3Type match3Type = core::Match3Type::Default;
    std::string match3Key;
    bool equals = false;

    void Update() override {
        const bool isSame = LevelLoadController::Match3Type == match3Type &&
                            LevelLoadController::LevelKey == match3Key;
        _state = isSame == equals;
    }
};

FIELDS(Match3LevelConditionNode, LevelCount, match3Type, match3Key, CompareType)
FIELDS(Match3MaxLevelConditionNode, match3Type, match3Key, CompareType)
FIELDS(CoreTypeConditionNode, match3Type, match3Key, equals)

}  // namespace match3
