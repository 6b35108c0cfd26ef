#pragma once

#include <string>
#include <vector>

#include "shop/bank/UIProductBase.h"
#include "ui/toolkit/UIContainerWithPool.h"

namespace shop {

class UIProductsContainer : public ui::UIContainerWithPool<UIProductBase, IAPProduct, std::string> {
    REFLECTED(ui::UIContainerWithPool<UIProductBase, IAPProduct, std::string>)

    std::string GetKey(const IAPProduct& product) const override { return product.Key; }

    // In this order. Each time anew: prices come from the store, and may have changed.
    void Show(const std::vector<IAPProduct*>& products);
};

}  // namespace shop
