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

void GameUpdatesRewardController::Check() {
    int& newest = Saved<ProgressData>().MaxBundleVersion;
    if (newest == 0) {  // a new player
        newest = applicationBundleVersion;
    } else if (enabled && newest < applicationBundleVersion) {
        StartEvent();
        newest = std::max(applicationBundleVersion,
                          core::Settings::Get<settings::GeneralSettings>().bundleVersion);
    }
}

void GameUpdatesRewardController::StartEvent() {
    OnStartEvent(eventId, eventDuration);
}

static const StartStep checkForGameUpdates(GameStart::CheckForGameUpdates, [](Start why) {
    if (why == Start::First) {
        core::Settings::Get<settings::GameSettings>().CheckForGameUpdates();
    }
});

}  // namespace game
