/*
 * Lists the reflected fields of the settings and turns a code given as text into a LanguageCode.
 */
#include "core/localization/LocalizationSettings.h"

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"

namespace core {

FIELDS(SheetInfo, name, id)
FIELDS(LanguageGroup, key, languages)
FIELDS(LocalizationSettings, documentUrl, sheetInfos, useSystemLanguagePerDefault, defaultLangCode,
       groups, predefSheetTitle, languageFilter)

LanguageCode LocalizationSettings::GetLanguageEnum(std::string_view code) {
    // The names are compared in capitals: "en" becomes "EN" before it is looked up.
    std::optional<LanguageCode> known = engine::ValueNamed<LanguageCode>(engine::Upper(code));
    if (!known) {
        engine::Log::Error("ERORR: There is no language: [{0}]", code);
    }
    return known.value_or(LanguageCode::EN);
}

}  // namespace core
