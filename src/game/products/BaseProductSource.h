#pragma once

#include "game/products/ProductSource.h"

namespace game {

// Something that is only reported: giving it does nothing.
class BaseProductSource : public ProductSource {
    REFLECTED(ProductSource)

    void DoAction(int) override {}
    UIBaseProduct* GetUI() const override { return nullptr; }
    int GetProductBalance() const override { return 0; }
};

}  // namespace game
