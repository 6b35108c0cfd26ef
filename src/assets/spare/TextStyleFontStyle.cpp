/*
 * Turns a list of font styles into numbers for the weight and the slant of a label's letters.
 */
#include <algorithm>

#include "assets/spare/TextStyleBase.h"

namespace assets {

enum class FontStyle { Bold, Italic };

class TextStyleFontStyle : public TextStyleBase {
    REFLECTED(TextStyleBase)
    std::vector<FontStyle> style;

    void ApplyStyle(engine::Label& text) const override {
        ChangeLook(text, [this](engine::TextStyle& look) {
            // Both values are written each time, so a style missing from the list is switched off:
            // Italic alone gives bolder 0 and slant 0.2.
            look.bolder = Has(FontStyle::Bold) ? 0.03f : 0;
            look.slant = Has(FontStyle::Italic) ? 0.2f : 0;
        });
    }

private:
    bool Has(FontStyle wanted) const { return std::ranges::count(style, wanted) > 0; }
};

NAMES(FontStyle, Bold, Italic)
FIELDS(TextStyleFontStyle, style)

}  // namespace assets
