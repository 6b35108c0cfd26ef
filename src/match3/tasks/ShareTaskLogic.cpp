/*
 * At the end of a level hides the HUD, then shows the inventory and disables the buttons, all in
 * one go: the routine awaits nothing.
 */
#include "match3/tasks/ShareTaskLogic.h"

#include "engine/base/Log.h"
#include "match3/hud/HUDController.h"

namespace match3 {

FIELDS(ShareTaskLogic)

engine::Routine ShareTaskLogic::FinishLevelRoutine() {
    HUDController::HideHUD();
    HUDController::ShowInventory();
    HUDController::DisableButtons();
    engine::Log::Error("{0} is null", "Match3FBSharingWindow");
    co_return;
}

}  // namespace match3
