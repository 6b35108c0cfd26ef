#include "game/save/UserData.h"

#include "core/localization/Language.h"
#include "engine/base/Text.h"
#include "game/GameController.h"

namespace game {

FIELDS(UserData::UserInput, key, name)
FIELDS(UserData, cameraPosition, langCode, lastSaveTime, trd, trs, rt, userInputs)

void UserData::Update() {
    // Awaits CameraController: cameraPosition = GetPosition(), while there is a park camera.
    langCode = engine::Lower(core::LanguageName(core::Language::CurrentLanguage()));
    if (GameController* game = GameController::Instance()) {
        userInputs = game->GetUserInputDict();
    }
}

void UserData::Apply() {
    // Awaits CameraController: unless cameraPosition is 0, 0, 0, MoveCameraToPosition there at once
    // (factor 1000).
    if (GameController* game = GameController::Instance()) {
        game->SetUserInputDict(userInputs);
    }
    if (!langCode.empty()) {
        core::Language::SwitchLanguage(langCode);
    }
}

}  // namespace game
