#include "tools/autoplayer/LevelWalk.h"

#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "game/save/ProgressData.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/view/FieldCamera.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "settings/levels/AdditionalMatch3Data.h"

namespace tools {

using match3::LevelLoadController;

bool LevelWalk::Open(const game::PlayedLevel& level) {
    game::Place::SetLevel(level);
    if (!LevelLoadController::LoadLevel(level.number)) {
        return false;
    }
    levelscreen::HUDController::SetLevelNum(level.number);
    ShowBoard();
    return true;
}

void LevelWalk::Again() {
    LevelLoadController::LoadCurrLevel();
    ShowBoard();
}

void LevelWalk::ShowBoard() {
    if (levelscreen::FieldCamera* camera = levelscreen::FieldCamera::Instance()) {
        camera->ShowField();
    }
}

void LevelWalk::Reach(core::Match3Type type, const std::string& key, int level) {
    if (type == core::Match3Type::Default) {
        game::GameController::GetProgress().Match3Level = level;
    } else {
        game::LevelLines::Instance()->GetMatch3Data(key, type).level = level;
    }
}

}  // namespace tools
