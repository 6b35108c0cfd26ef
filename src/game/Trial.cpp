#include "game/Trial.h"

#include <optional>
#include <string>

#include "analytics/AnalyticsController.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Json.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/SaveGate.h"
#include "game/save/StorageController.h"

namespace game {

static std::optional<std::string> saveBefore;  // while a level is tried

static const SaveGate gate(&Trial::GoesOn);

// The level that an editor was opened in isn't lost by that.
static std::string SaveAllBefore() {
    LevelLines::Instance()->Match3LevelStarted(false);
    LevelLines::Instance()->Match3Entered(false);
    StorageController& storage = *StorageController::Instance();
    storage.ForceSaveAll(FromMatch3::Yes);
    return storage.data->ToString();
}

void Trial::Begin(PlayedLevel level) {
    if (!GoesOn() && GameController::GameStarted()) {
        saveBefore = SaveAllBefore();
    }
    analytics::AnalyticsController::isSilent = &GoesOn;
    level.isTrial = true;
    Place::SetLevel(std::move(level));
}

bool Trial::GoesOn() {
    return saveBefore.has_value();
}

bool Trial::End() {
    if (!GoesOn()) {
        return false;
    }
    DeviceSaves().SaveUserProgress(SaveUserData::Read(engine::Json::Parse(*saveBefore).value()));
    Place::ReloadPark();
    return true;
}

// Also when another save is loaded in the middle of it.
static const ResetStep endTrial(GameReset::ClearEvents, [](Start) { saveBefore.reset(); });
static const engine::BeginAnew noTrial([] { saveBefore.reset(); });

}  // namespace game
