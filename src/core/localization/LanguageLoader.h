#pragma once

#include <functional>
#include <string>

#include "core/localization/LanguageAsset.h"
#include "core/localization/LanguageCode.h"

namespace core {

// Where the texts come from: the assets that ship with the game, unless a deriving loader knows
// more.
class LanguageLoader {
public:
    virtual ~LanguageLoader() = default;

    // Null when the language has no such sheet.
    virtual LanguageAsset* GetLanguageFileAsset(LanguageCode code, const std::string& sheetTitle);

    // Languages may need letters that have to be fetched first.
    virtual bool NeedToLoadAtlasses(LanguageCode) { return false; }
    virtual void LoadAtlasses(LanguageCode) {}
    virtual void LoadAdditiveLanguage(LanguageCode, std::function<void(bool)> loaded) {
        loaded(true);
    }
};

}  // namespace core
