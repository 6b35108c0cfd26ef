#pragma once

#include "shop/items/ShopItem.h"

namespace park {
struct BuildingSkinOption;
}

namespace shop {

// A look for a building. It costs what it costs at the building itself, and whoever has it from
// there has it here.
class BuildingShopItem : public ShopItem {
    REFLECTED(ShopItem)
    BuildingShopItem() { cutsceneObject = "shop-look"; }

    std::string buildingName;
    std::string skinName;

    void ForceComplete() override;
    void Refresh() override;
    bool IsForSale() const override;
    std::vector<settings::Price> Prices() const override;
    engine::PictureName Icon() const override;
    std::string Whose() const override { return buildingName; }

protected:
    void TrackItem(const settings::Price& price) const override;
    bool Complete() override;

private:
    park::BuildingSkinOption* Skin() const;  // null when the park has none
};

}  // namespace shop
