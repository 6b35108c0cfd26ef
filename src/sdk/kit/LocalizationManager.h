#pragma once

#include <array>
#include <map>
#include <string>

#include "core/localization/LanguageAsset.h"

namespace sdk {

// A sheet of the SDK's texts in one language: Localization/localization_asset_main_en.texts.
using LocalizationAsset = core::LanguageAsset;

// The SDK's own texts, in the language that the game has told it.
class LocalizationManager {
public:
    static constexpr const char* FALLBACK_LANGUAGE = "en";
    static constexpr const char* DEFAULT_SHEET = "main";
    static constexpr std::array Sheets{DEFAULT_SHEET, "support"};

    static LocalizationManager& Instance();

    bool UpdateLanguage(const std::string& languageCode);  // false: a sheet is missing
    bool IsLanguageAvailable(const std::string& languageCode) const;

    bool HasKey(const std::string& key, const std::string& sheet = DEFAULT_SHEET) const;
    // A missing one comes back as "#key#", so that it is seen.
    std::string GetText(const std::string& key, const std::string& sheet = DEFAULT_SHEET) const;

    std::string LanguageCode;

private:
    static std::string FileOf(const std::string& languageCode, const std::string& sheet);
    static LocalizationAsset* GetLocalizationAsset(const std::string& languageCode,
                                                   const std::string& sheet);

    std::map<std::string, std::map<std::string, std::string>> _textTable;  // by sheet and key
};

}  // namespace sdk
