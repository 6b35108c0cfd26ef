/*
 * Joins a session only if the level's balance, the game controller and the settings allow sharing,
 * and swaps the HUD for the inventory when the level finishes. AddTo is registered as the step for
 * TaskLogic::Share and fills m_Share.
 */
#include "levelscreen/tasks/ShareTaskLogic.h"

#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "game/GameController.h"
#include "levelscreen/hud/HUDController.h"
#include "match3/moves/SessionAssistant.h"
#include "settings/GameSettings.h"

namespace levelscreen {

FIELDS(ShareTaskLogic)

static bool MayShare() {
    // Tested first, so that without a game controller the settings are not even read.
    return game::GameController::HasInstance() &&
           core::Settings::Get<settings::GameSettings>().sharingSettings.enableMatch3Share;
}

static void AddTo(match3::SessionAssistant& session) {
    const game::PlayedLevel& level = match3::SessionAssistant::Level();
    const settings::LevelBalance* balance = level.Balance();
    // A level may have no balance, so the pointer is tested before its flag.
    if (balance && balance->share && MayShare()) {
        session.AddTaskLogic<ShareTaskLogic>().m_Share = {true, balance->levelId, level.key,
                                                          level.type};
    }
}
static const match3::TaskLogicStep share(match3::TaskLogic::Share, &AddTo);

engine::Routine ShareTaskLogic::FinishLevelRoutine() {
    HUDController::HideHUD();
    HUDController::ShowInventory();
    HUDController::DisableButtons();
    engine::Log::Error("{0} is null", "Match3FBSharingWindow");
    co_return;
}

}  // namespace levelscreen
