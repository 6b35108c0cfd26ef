/*
 * Picks a font asset name by the player's current language and leaves the change of the label to
 * TextStyleFontAsset::ApplyFont.
 */
#include <algorithm>

#include "core/localization/Language.h"
#include "startup/text/TextStyleFontAsset.h"

namespace startup {

struct LanguageFontAsset {
    REFLECTED()
    core::LanguageCode languageCode = core::LanguageCode::N;
    std::string fontAsset;
};

// Other fonts for some languages.
class TextStyleLocalizedFontAsset : public TextStyleBase {
    REFLECTED(TextStyleBase)
    std::string defaultFontAsset;
    std::vector<LanguageFontAsset> languageFontAssets;

    void ApplyStyle(engine::Label& text) const override {
        // The first entry for a language wins, so a second one for it has no effect. Without a
        // match the default font is taken.
        auto own = std::ranges::find(languageFontAssets, core::Language::CurrentLanguage(),
                                     &LanguageFontAsset::languageCode);
        TextStyleFontAsset::ApplyFont(
            text, own == languageFontAssets.end() ? defaultFontAsset : own->fontAsset);
    }
};

FIELDS(LanguageFontAsset, languageCode, fontAsset)
FIELDS(TextStyleLocalizedFontAsset, defaultFontAsset, languageFontAssets)

}  // namespace startup
