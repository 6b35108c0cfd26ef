#include "sdk/kit/LocalizationManager.h"

#include <algorithm>
#include <optional>

#include "engine/base/BeginAnew.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/Assets.h"
#include "sdk/core/CoreSDK.h"

namespace sdk {

static std::optional<LocalizationManager>& TheManager() {
    static std::optional<LocalizationManager> manager;
    return manager;
}

static const engine::BeginAnew textsOfTheSdk([] { TheManager().reset(); });

LocalizationManager& LocalizationManager::Instance() {
    std::optional<LocalizationManager>& manager = TheManager();
    if (!manager) {
        const std::string language = CoreSDK::GetLanguage();
        manager.emplace().UpdateLanguage(language.empty() ? FALLBACK_LANGUAGE : language);
    }
    return *manager;
}

std::string LocalizationManager::FileOf(const std::string& languageCode, const std::string& sheet) {
    return engine::Format("Localization/localization_asset_{0}_{1}", sheet, languageCode);
}

LocalizationAsset* LocalizationManager::GetLocalizationAsset(const std::string& languageCode,
                                                             const std::string& sheet) {
    const std::string file = FileOf(languageCode, sheet);
    return engine::Assets::Has(file) ? engine::Assets::Get<LocalizationAsset>(file) : nullptr;
}

bool LocalizationManager::UpdateLanguage(const std::string& languageCode) {
    LanguageCode = engine::Lower(languageCode);
    _textTable.clear();
    for (const char* sheet : Sheets) {
        const LocalizationAsset* texts = GetLocalizationAsset(LanguageCode, sheet);
        if (!texts) {
            return false;
        }
        for (const core::LanguageData& text : texts->values) {
            _textTable[sheet][text.key] = text.value;
        }
    }
    return true;
}

bool LocalizationManager::IsLanguageAvailable(const std::string& languageCode) const {
    return std::ranges::all_of(Sheets, [&](const char* sheet) {
        return engine::Assets::Has(FileOf(engine::Lower(languageCode), sheet));
    });
}

bool LocalizationManager::HasKey(const std::string& key, const std::string& sheet) const {
    const auto texts = _textTable.find(sheet);
    return texts != _textTable.end() && texts->second.contains(key);
}

std::string LocalizationManager::GetText(const std::string& key, const std::string& sheet) const {
    return HasKey(key, sheet) ? _textTable.at(sheet).at(key) : "#" + key + "#";
}

}  // namespace sdk
