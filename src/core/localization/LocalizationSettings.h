#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/localization/LanguageCode.h"
#include "engine/data/DataAsset.h"

namespace core {

// One sheet of texts. Its name is used for looking up and in the files' names.
struct SheetInfo {
    REFLECTED()
    std::string name;
    std::string id;
};

// A heading of the language window and what stands below it.
struct LanguageGroup {
    REFLECTED()
    std::string key;
    std::vector<LanguageCode> languages;
};

class LocalizationSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "Languages/LocalizationSettings";

    std::string documentUrl;
    std::vector<SheetInfo> sheetInfos;  // the first one is searched when none is named
    bool useSystemLanguagePerDefault = true;
    LanguageCode defaultLangCode = LanguageCode::EN;
    std::vector<LanguageGroup> groups;
    std::string predefSheetTitle = "Predef";   // searched when a sheet lacks the key
    std::vector<LanguageCode> languageFilter;  // what the player can choose from

    // Case doesn't matter. A code that isn't one is said in the log and counts as EN.
    static LanguageCode GetLanguageEnum(std::string_view code);
};

}  // namespace core
