#include "game/settings/GameUpdatesRewardController.h"

#include <algorithm>

#include "game/GameController.h"

namespace game {

FIELDS(GameUpdatesRewardController, enabled, eventId, eventDuration, applicationBundleVersion)

void GameUpdatesRewardController::Check() {
    int& newest = GameController::Instance()->GetProgress().MaxBundleVersion;
    if (newest == 0) {  // a new player
        newest = applicationBundleVersion;
    } else if (enabled && newest < applicationBundleVersion) {
        StartEvent();
        newest = std::max(applicationBundleVersion,
                          settings::ResourceManager::GetGeneralSettings().bundleVersion);
    }
}

void GameUpdatesRewardController::StartEvent() {
    // Awaits EventController: AddEvent() of eventId with priority 0, from now for eventDuration, in
    // milliseconds; then UpdateEvents().
}

}  // namespace game
