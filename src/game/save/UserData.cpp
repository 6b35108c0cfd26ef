#include "game/save/UserData.h"

#include "core/localization/Language.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"
#include "game/save/SavePart.h"

namespace game {

FIELDS(UserData::UserInput, key, name)
FIELDS(UserData, cameraPosition, langCode, lastSaveTime, trd, trs, rt, userInputs)

static const SavePart<UserData> userData("userData");

void UserData::Update() {
    // Awaits CameraController: cameraPosition = GetPosition(), while there is a park camera.
    langCode = engine::Lower(engine::NameOf(core::Language::CurrentLanguage()));
}

void UserData::Apply() {
    // Awaits CameraController: unless cameraPosition is 0, 0, 0, MoveCameraToPosition there at once
    // (factor 1000).
    if (!langCode.empty()) {
        core::Language::SwitchLanguage(langCode);
    }
}

}  // namespace game
