/*
 * Applies a group of other styles to a label, chosen by the current language. They run in list
 * order on the same label, so a later one overrides what an earlier one set.
 */
#include "assets/spare/TextStyleBase.h"
#include "core/localization/Language.h"
#include "engine/base/FindIn.h"

namespace assets {

struct LanguageTextStyles {
    REFLECTED()
    core::LanguageCode languageCode = core::LanguageCode::N;
    engine::Refs<TextStyleBase> textStyles;
};

// Other styles for some languages.
class TextStyleLocalized : public TextStyleBase {
    REFLECTED(TextStyleBase)
    engine::Refs<TextStyleBase> defaultTextStyles;
    std::vector<LanguageTextStyles> languageTextStyles;

    void ApplyStyle(engine::Label& text) const override {
        auto* own = engine::FindIn(languageTextStyles, core::Language::CurrentLanguage(),
                                   &LanguageTextStyles::languageCode);
        // A language's list replaces the default one and isn't added to it, so an entry with an
        // empty list leaves the label unchanged.
        for (const auto& style : own ? own->textStyles : defaultTextStyles) {
            if (style) {
                style->ApplyStyle(text);
            }
        }
    }
};

FIELDS(LanguageTextStyles, languageCode, textStyles)
FIELDS(TextStyleLocalized, defaultTextStyles, languageTextStyles)

}  // namespace assets
