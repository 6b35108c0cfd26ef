#pragma once

#include "core/localization/LanguageLoader.h"

namespace flow {

// Texts from the bundles, once they are loaded, and letters for the languages that need more.
class AssetBundleLanguageLoader : public core::LanguageLoader {
public:
    core::LanguageAsset* GetLanguageFileAsset(core::LanguageCode code,
                                              const std::string& sheetTitle) override;
    bool NeedToLoadAtlasses(core::LanguageCode code) override;
    void LoadAtlasses(core::LanguageCode code) override;
    void LoadAdditiveLanguage(core::LanguageCode code, std::function<void(bool)> loaded) override;
};

}  // namespace flow
