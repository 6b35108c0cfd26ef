/*
 * Looks a text up by key and sheet, lets Finish change it and writes it to the label, on start and
 * at each language switch.
 */
#include "assets/text/TMPLocalize.h"

#include "core/util/Constants.h"
#include "engine/scene/SceneObject.h"

namespace assets {

FIELDS(TMPLocalize, textKey, sheetTitle)
METHODS(TMPLocalize, UpdateLocalizedText)

void TMPLocalize::SetTextKey(const std::string& key, const std::string& sheet) {
    textKey = key;
    sheetTitle = sheet;
}

void TMPLocalize::UpdateLocalizedText() {
    engine::Label* label = Object().Get<engine::Label>();
    // An object without a label is passed over silently.
    if (label && !textKey.empty()) {
        label->text = Finish(core::Language::Get(
            textKey, sheetTitle.empty() ? core::Constants::LOCALIZATION_SHEET_COMMON : sheetTitle));
    }
}

}  // namespace assets
