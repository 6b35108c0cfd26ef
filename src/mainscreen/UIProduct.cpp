/*
 * Writes the amount of a counted product, either as a plain number or, if its source is an
 * infinity timer, as the time that GetLeftTime makes of the count.
 */
#include "mainscreen/UIProduct.h"

#include "core/products/UnlimitedLivesReward.h"

namespace mainscreen {

FIELDS(UIProduct, minCountToShowText)

void UIProduct::SetOrigin(core::BaseProduct* product) {
    UIBaseProduct::SetOrigin(product);
    if (auto* counted = dynamic_cast<core::Product*>(product)) {
        SetText(*counted);
    }
}

static std::string AmountOf(const core::Product& product) {
    return dynamic_cast<core::IInfinityTimer*>(product.Source())
               ? core::UnlimitedLivesReward::GetLeftTime(product.Count())
               : "x" + std::to_string(product.Count());
}

void UIProduct::SetText(const core::Product& product) {
    if (!text) {
        return;
    }
    // With minCountToShowText at 1, a count of 1 gives an empty amount and 3 gives x3; zero stays
    // empty even with a negative minimum. A text from the source itself replaces the amount either
    // way.
    bool counts = product.Count() > minCountToShowText && product.Count() > 0;
    std::string amount = counts ? AmountOf(product) : "";
    text->SetText(product.Source()->Localization().value_or(amount));
}

}  // namespace mainscreen
