#include "core/types/GameConstants.h"
#include "flow/Scenes.h"
#include "tools/palette/CreatorFieldAssistant.h"

namespace tools {

// Plays the level that was drawn last, in the game's own scene of levels.
class CreatorMatch3SceneRunner : public engine::Component {
    REFLECTED(engine::Component)

    void WhenStarted() override {
        CreatorFieldAssistant::ReadLevel(CreatorFieldAssistant::currentLevel);
        flow::Scenes::Load(core::GameConstants::MATCH3_SCENE, flow::LoadSceneMode::Additive);
    }
};
FIELDS(CreatorMatch3SceneRunner)

}  // namespace tools
