/*
 * A style that sets the label's own colour directly, without going through ChangeLook.
 */
#include "assets/spare/TextStyleBase.h"

namespace assets {

class TextStyleColor : public TextStyleBase {
    REFLECTED(TextStyleBase)
    engine::Colour color;

    void ApplyStyle(engine::Label& text) const override { text.colour = color; }
};

FIELDS(TextStyleColor, color)

}  // namespace assets
