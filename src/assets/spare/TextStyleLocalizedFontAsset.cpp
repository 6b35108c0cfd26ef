/*
 * Sets a label's font by the current language. It uses ApplyFont of TextStyleFontAsset without a
 * material, so contour and shadow stay as they were.
 */
#include "assets/spare/TextStyleFontAsset.h"
#include "core/localization/Language.h"
#include "engine/base/FindIn.h"

namespace assets {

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
        auto* own = engine::FindIn(languageFontAssets, core::Language::CurrentLanguage(),
                                   &LanguageFontAsset::languageCode);
        // The default serves languages without an entry; an entry is used as it stands, even with
        // an empty font name.
        TextStyleFontAsset::ApplyFont(text, own ? own->fontAsset : defaultFontAsset);
    }
};

FIELDS(LanguageFontAsset, languageCode, fontAsset)
FIELDS(TextStyleLocalizedFontAsset, defaultFontAsset, languageFontAssets)

}  // namespace assets
