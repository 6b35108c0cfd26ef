#include "shop/offers/popups/UISpecialPack.h"

namespace shop {

// A pack that says what it saves: "-30%".
class UISpecialOfferPack : public UISpecialPack {
    REFLECTED(UISpecialPack)
    UISpecialOfferPack() { textBeforePercent = "-"; }
};

FIELDS(UISpecialOfferPack)

}  // namespace shop
