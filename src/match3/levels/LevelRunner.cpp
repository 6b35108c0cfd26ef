/*
 * Runs one level in an endless loop: build the board, start a session, hand out the moves, wait
 * until they are used up and the session can finish, then begin again. Without the level's asset
 * the routine ends at once.
 */
#include "match3/levels/LevelRunner.h"

#include "engine/data/Assets.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Utils.h"
#include "match3/hud/HUDController.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(LevelRunner, level, moves)

void LevelRunner::WhenStarted() {
    Play().Start();
}

engine::Routine LevelRunner::Play() {
    engine::Ref<LevelData> asset = engine::Assets::Get<LevelData>(level);
    while (asset) {
        data = asset->levelData;
        FieldAssistant::Main().CreateField(data);
        SessionAssistant::Main().StartSession();
        // This has to come before the wait below, which passes as soon as fewer than 1 move is
        // left.
        SessionAssistant::SetMovesCount(moves);
        HUDController::ShowHUD();
        co_await engine::Until([] { return SessionAssistant::MovesCount() < 1; });
        co_await Utils::WaitFor(&SessionAssistant::CanIFinish, 1);
    }
}

}  // namespace match3
