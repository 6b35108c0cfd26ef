/*
 * Sets the two colours of a label's gradient through ChangeLook. It doesn't switch the gradient
 * on: that flag keeps the value it had.
 */
#include "assets/spare/TextStyleBase.h"

namespace assets {

class TextStyleSetGradient : public TextStyleBase {
    REFLECTED(TextStyleBase)
    engine::Colour top;
    engine::Colour bottom;

    void ApplyStyle(engine::Label& text) const override {
        ChangeLook(text, [this](engine::TextStyle& look) {
            look.top = top;
            look.bottom = bottom;
        });
    }
};

FIELDS(TextStyleSetGradient, top, bottom)

}  // namespace assets
