#pragma once

#include <functional>
#include <memory>

#include "game/products/BaseProductsPack.h"

namespace game {

// All packs that the game finds by their keys. Of two with the same key the first counts.
class ProductsPackStorage : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:ProductsPackStorage";

    using Condition = std::function<bool(const BaseProductsPack& pack)>;

    // Null when there is none, or when it is no T.
    BaseProductsPack* GetPack(const std::string& key) const;
    BaseProductsPack* GetPack(const Condition& condition) const;
    template <class T, class Wanted>
    T* GetPack(const Wanted& wanted) const {
        return dynamic_cast<T*>(GetPack(wanted));
    }

    void WhenRead() override;

private:
    std::vector<std::unique_ptr<BaseProductsPack>> m_Packs;
};

}  // namespace game
