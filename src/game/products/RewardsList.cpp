#include "game/products/RewardsList.h"

#include "engine/data/Assets.h"
#include "engine/scene/World.h"
#include "game/products/CurrencySource.h"
#include "game/products/ProductsConstants.h"

namespace game {

static bool IsCurrency(const Product& product, core::SoftCurrencyType type) {
    auto* source = dynamic_cast<CurrencySource*>(product.Source());
    return source && source->CurrencyType() == type;
}

Product* RewardsList::GetCurrencyReward(ProductsPack& pack, core::SoftCurrencyType type) {
    for (Product& product : pack.Products()) {
        if (IsCurrency(product, type)) {
            return &product;
        }
    }
    return nullptr;
}

Product* RewardsList::GetCoinsReward(ProductsPack& pack) {
    return GetCurrencyReward(pack, core::SoftCurrencyType::Coins);
}

std::vector<Product*> RewardsList::GetNotCoinsReward(ProductsPack& pack) {
    std::vector<Product*> others;
    for (Product& product : pack.Products()) {
        if (!IsCurrency(product, core::SoftCurrencyType::Coins)) {
            others.push_back(&product);
        }
    }
    return others;
}

static UIBaseProduct* MakeProductView(Product& product, const std::string& viewName,
                                      engine::SceneObject& parent) {
    const std::string file = std::string(ProductsConstants::REWARD_PREFABS) + "/" + viewName;
    if (engine::Assets::Has(file)) {
        engine::SceneObject& made = engine::Assets::Get<engine::Template>(file)->Make(&parent);
        auto* view = made.Get<UIBaseProduct>();
        made.SetActive(view != nullptr);
        return view;
    }
    UIBaseProduct* own = product.Source() ? product.Source()->GetUI() : nullptr;
    return own ? engine::World::Current().Clone(own->Object(), &parent).Get<UIBaseProduct>()
               : nullptr;
}

UIBaseProduct* RewardsList::InstantiatePrefab(Product& product, const std::string& viewName,
                                              engine::SceneObject& parent) {
    UIBaseProduct* view = MakeProductView(product, viewName, parent);
    if (view) {
        view->SetOrigin(&product);
    }
    return view;
}

}  // namespace game
