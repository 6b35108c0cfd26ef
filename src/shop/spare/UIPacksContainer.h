#pragma once

#include "shop/bank/UIProductsContainer.h"

namespace shop {

// Boosters that a bank with tabs sells in packs. Each kind has a picture, named like its product;
// one without can't be shown.
class UIPack : public UIProductBase {
    REFLECTED(UIProductBase)

    engine::Refs<engine::SceneObject> icons;

    bool HasIcon(const IAPProduct& product) const;
    void OnOriginSet() override;
};

// Those of the offers at BankBoosters.
class UIPacksContainer : public UIProductsContainer {
    REFLECTED(UIProductsContainer)

    using UIProductsContainer::Show;
    void Show();
    UIProductBase* GetInstance(IAPProduct& product) override;
};

}  // namespace shop
