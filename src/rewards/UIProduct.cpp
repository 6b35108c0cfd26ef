#include "rewards/UIProduct.h"

#include "game/products/UnlimitedLivesReward.h"

namespace rewards {

FIELDS(UIProduct, minCountToShowText)

void UIProduct::SetOrigin(game::BaseProduct* product) {
    game::UIBaseProduct::SetOrigin(product);
    if (auto* counted = dynamic_cast<game::Product*>(product)) {
        SetText(*counted);
    }
}

static std::string AmountOf(const game::Product& product) {
    return dynamic_cast<game::IInfinityTimer*>(product.Source())
               ? game::UnlimitedLivesReward::GetLeftTime(product.Count())
               : "x" + std::to_string(product.Count());
}

void UIProduct::SetText(const game::Product& product) {
    if (!text) {
        return;
    }
    bool counts = product.Count() > minCountToShowText && product.Count() > 0;
    std::string amount = counts ? AmountOf(product) : "";
    text->SetText(product.Source()->Localization().value_or(amount));
}

}  // namespace rewards
