/*
 * Sets the label's letter size directly, to 36 unless the data says otherwise, and touches nothing
 * else.
 */
#include "assets/spare/TextStyleBase.h"

namespace assets {

class TextStyleFontSize : public TextStyleBase {
    REFLECTED(TextStyleBase)
    int fontSize = 36;

    void ApplyStyle(engine::Label& text) const override {
        text.letterSize = static_cast<float>(fontSize);
    }
};

FIELDS(TextStyleFontSize, fontSize)

}  // namespace assets
