#pragma once

#include <memory>

#include "game/products/BaseProduct.h"
#include "game/products/ProductSource.h"

namespace game {

struct DTOProduct;

// A number and what it is of. In a pack's file: "- 50 products/Coins".
class Product : public BaseProduct {
    REFLECTED(BaseProduct)

    Product() = default;
    Product(int count, ProductSource* source) : BaseProduct(count), m_Source(source) {}

    ProductSource* Source() const { return m_Source; }
    virtual std::unique_ptr<Product> Clone(int count) const;

    void Use() override { m_Source->DoAction(m_Count); }
    // Asks, and changes nothing. TellWhyNot() lets the player know what stands in the way.
    bool CanBeUsed() const override { return m_Source->CanBeDone(); }
    void TellWhyNot() const { m_Source->TellWhyNot(); }
    bool IsVoid() const;  // nobody gets it, as points for a cup that doesn't run

    void Track(int productActionId) override;
    void Track(int productActionId, const std::string& adsPlacement) override;
    void Track(int productActionId, int coins) override;

private:
    DTOProduct Movement(int productActionId) const;

    engine::Ref<ProductSource> m_Source;
};

}  // namespace game
