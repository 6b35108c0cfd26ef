#pragma once

#include "game/products/BaseProductsPack.h"
#include "game/products/Product.h"

namespace game {

// A pack of products of one type. The deriving class tells m_Products among its fields.
template <class T>
class BaseGenericProductsPack : public BaseProductsPack {
public:
    std::vector<T>& Products() { return m_Products; }
    static const engine::Type& GetProductType() { return T::StaticType(); }

    void WhenRead() override {
        for (T& product : m_Products) {
            product.SetParentProductsPack(this);
        }
    }

    std::vector<BaseProduct*> GetBaseProducts() override {
        std::vector<BaseProduct*> all;
        for (T& product : m_Products) {
            all.push_back(&product);
        }
        return all;
    }
    void Use() override {
        for (T& product : m_Products) {
            product.Use();
        }
    }
    void Track(int productActionId) override {
        for (T& product : m_Products) {
            product.Track(productActionId);
        }
    }
    void Track(int productActionId, const std::string& adsPlacement) override {
        for (T& product : m_Products) {
            product.Track(productActionId, adsPlacement);
        }
    }

protected:
    std::vector<T> m_Products;
};

}  // namespace game
