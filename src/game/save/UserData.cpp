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
    OnUpdate(*this);
    langCode = engine::Lower(engine::NameOf(core::Language::CurrentLanguage()));
}

void UserData::Apply() {
    OnApply(*this);
    OnInputsChanged();
    if (!langCode.empty()) {
        core::Language::SwitchLanguage(langCode);
    }
}

}  // namespace game
