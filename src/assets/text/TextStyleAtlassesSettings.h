#pragma once

#include <string>
#include <vector>

#include "core/localization/LanguageCode.h"
#include "engine/data/DataAsset.h"

namespace assets {

// Where the letters of a language come from that the game's usual fonts don't have.
struct TextStyleAtlass {
    REFLECTED()
    core::LanguageCode code = core::LanguageCode::N;
    std::string atlassBundle;
    std::string atlassPath;  // a list of fonts in that bundle, like shared/fonts.txt

    void LoadAtlass() const;
};

class TextStyleAtlassesSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:TextStyleAtlassesSettings";

    std::vector<TextStyleAtlass> atlasses;

    bool CheckToLoadAtlasses(core::LanguageCode code) const { return Find(code) != nullptr; }
    void LoadAtlasses(core::LanguageCode code) const;

    // With the game's own settings; without them there is nothing to load.
    static bool NeedToLoadAtlasses(core::LanguageCode code);
    static void TryLoadAtlasses(core::LanguageCode code);

private:
    const TextStyleAtlass* Find(core::LanguageCode code) const;
};

}  // namespace assets
