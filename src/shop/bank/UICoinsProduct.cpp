/*
 * A coin product of the bank that picks its picture by the number of coins, again at each update
 * of its discount.
 */
#include "engine/canvas/Image.h"
#include "shop/bank/UIProductBase.h"

namespace shop {

// Coins. The more there are, the larger the heap.
class UICoinsProduct : public UIProductBase {
    REFLECTED(UIProductBase)

    engine::Ref<engine::Image> iconImage;

    void UpdateDiscount() override {
        UIProductBase::UpdateDiscount();
        // Goes by Sold(), so an offer in the product's place also decides the heap.
        iconImage->picture = PictureFor(Sold().GetTotalCoinsValue());
    }

private:
    static const char* PictureFor(int coins) {
        // Each bound belongs to the larger heap: 999 gives coins-1, 1000 gives coins-2 and 8000
        // gives coins-5.
        return coins < 1000   ? "shared:ui/coins-1"
               : coins < 3000 ? "shared:ui/coins-2"
               : coins < 8000 ? "shared:ui/coins-3"
                              : "shared:ui/coins-5";
    }
};

FIELDS(UICoinsProduct, iconImage)

}  // namespace shop
