#include "game/products/Present.h"

#include <algorithm>

#include "engine/base/FindIn.h"
#include "game/products/ReplaceableSource.h"

namespace game {

static const Product* InPlaceOf(const Product& promised) {
    const auto* source = dynamic_cast<const ReplaceableSource*>(promised.Source());
    return source && !source->IsOfUse() && source->Instead().Source() ? &source->Instead()
                                                                      : nullptr;
}

Product Present::Of(const Product& promised) {
    const Product* other = InPlaceOf(promised);
    Product comes = other ? *other : promised;
    comes.SetParentProductsPack(promised.ParentProductsPack());
    return comes;
}

std::vector<Product> Present::Of(const std::vector<Product>& promised) {
    std::vector<Product> comes = promised;
    std::erase_if(comes, InPlaceOf);
    for (const Product& product : promised) {
        if (InPlaceOf(product)) {
            UnionReward(comes, Of(product));
        }
    }
    return comes;
}

bool Present::IsAsPromised(const std::vector<Product>& promised) {
    return std::ranges::none_of(promised, InPlaceOf);
}

void Present::UnionReward(std::vector<Product>& products, const Product& more) {
    if (Product* same = engine::FindIn(products, more.Source(), &Product::Source)) {
        same->SetCount(same->Count() + more.Count());
    } else {
        products.push_back(more);
    }
}

}  // namespace game
