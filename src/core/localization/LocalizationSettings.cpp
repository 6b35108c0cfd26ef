#include "core/localization/LocalizationSettings.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/base/Text.h"

namespace core {

FIELDS(SheetInfo, name, id)
FIELDS(LanguageGroup, key, languages)
FIELDS(LocalizationSettings, documentUrl, sheetInfos, useSystemLanguagePerDefault, defaultLangCode,
       groups, predefSheetTitle, languageFilter)

LanguageCode LocalizationSettings::GetLanguageEnum(std::string_view code) {
    std::string upper = engine::Upper(code);
    for (auto& [name, value] : engine::TypeOf<LanguageCode>().Names()) {
        if (name == upper) {
            return static_cast<LanguageCode>(value);
        }
    }
    engine::Log::Error("ERORR: There is no language: [{0}]", code);
    return LanguageCode::EN;
}

}  // namespace core
