#pragma once

#include <memory>

#include "game/products/BaseProductsPack.h"

namespace game {

// Another pack for each variant of a test: whatever is asked of it, the player's one answers.
class ABProductsPack : public BaseProductsPack {
    REFLECTED(BaseProductsPack)

    BaseProductsPack* GetProductsPack() const;  // the first one for a variant that has none
    template <class T>
    T* GetProductsPack() const {
        return dynamic_cast<T*>(GetProductsPack());
    }

    std::string Key() const override { return GetProductsPack()->Key(); }
    void SetKey(std::string key) override { GetProductsPack()->SetKey(std::move(key)); }
    std::string SourceId() const override { return GetProductsPack()->SourceId(); }
    void SetSourceId(std::string id) override { GetProductsPack()->SetSourceId(std::move(id)); }
    int SourceTypeId() const override { return GetProductsPack()->SourceTypeId(); }
    void SetSourceTypeId(int id) override { GetProductsPack()->SetSourceTypeId(id); }
    std::vector<BaseProduct*> GetBaseProducts() override {
        return GetProductsPack()->GetBaseProducts();
    }
    void Use() override { GetProductsPack()->Use(); }
    void Track(int productActionId) override { GetProductsPack()->Track(productActionId); }
    void Track(int productActionId, const std::string& adsPlacement) override {
        GetProductsPack()->Track(productActionId, adsPlacement);
    }

    void WhenRead() override;

private:
    std::string packId;  // of the scenario in ABTestController
    std::vector<std::unique_ptr<BaseProductsPack>> packs;
};

}  // namespace game
