/*
 * Switches a label's gradient on or off through ChangeLook and leaves the gradient's two colours
 * as they were.
 */
#include "assets/spare/TextStyleBase.h"

namespace assets {

class TextStyleEnableGradient : public TextStyleBase {
    REFLECTED(TextStyleBase)
    bool _value = false;

    void ApplyStyle(engine::Label& text) const override {
        ChangeLook(text, [this](engine::TextStyle& look) { look.gradient = _value; });
    }
};

FIELDS(TextStyleEnableGradient, _value)

}  // namespace assets
