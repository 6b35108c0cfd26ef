/*
 * Compares the content version in the save with the one in the asset, and raises OnStartEvent for
 * a player who comes from an older one. A start step runs the check, but only for Start::First.
 */
#include "game/settings/GameUpdatesRewardController.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "game/GameSteps.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "settings/GameSettings.h"
#include "settings/GeneralSettings.h"

namespace game {

FIELDS(GameUpdatesRewardController, enabled, eventId, eventDuration, applicationBundleVersion)

GameUpdatesRewardController* GameUpdatesRewardController::Find() {
    // The cast gives null both for an empty reference and for an asset of another type.
    return dynamic_cast<GameUpdatesRewardController*>(
        core::Settings::Get<settings::GameSettings>().gameUpdatesReward.Get());
}

void GameUpdatesRewardController::Check() {
    // A reference, so the assignments below go straight into the save.
    int& newest = Saved<ProgressData>().MaxBundleVersion;
    if (newest == 0) {  // a new player
        newest = applicationBundleVersion;
    } else if (enabled && newest < applicationBundleVersion) {
        StartEvent();
        // The larger of the two is stored, so that the event can't start again. With 10 saved, 12
        // in the asset and a build of 11, storing 11 would start it once more next time. While
        // `enabled` is false nothing is stored, and the event can still come later.
        newest = std::max(applicationBundleVersion,
                          core::Settings::Get<settings::GeneralSettings>().bundleVersion);
    }
}

void GameUpdatesRewardController::StartEvent() {
    OnStartEvent(eventId, eventDuration);
}

static const StartStep checkForGameUpdates(GameStart::CheckForGameUpdates, [](Start why) {
    GameUpdatesRewardController* reward = GameUpdatesRewardController::Find();
    if (reward && why == Start::First) {
        reward->Check();
    }
});

}  // namespace game
