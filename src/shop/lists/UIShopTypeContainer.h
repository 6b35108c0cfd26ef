/*
 * Declares the shelf buttons and their container. A tap goes from the button through
 * parentContainer to OnChoiseShopType, which remembers the shelf in lastChosen.
 */
#pragma once

#include <memory>

#include "core/localization/Language.h"
#include "shop/items/ShopController.h"
#include "shop/lists/UIScrollRectShop.h"
#include "ui/toolkit/UIContainerWithPool.h"

namespace shop {

class UIShopTypeContainer;

// A shelf of the shop, as its button shows it.
struct ShopType : engine::Referable {
    explicit ShopType(ShopPackType type) : shopType(type) {}
    ShopPackType shopType;

    std::string Name() const;
};

// The button of one shelf. It sets its text again when the language changes.
class UIShopTypeObject : public ui::UIObject<ShopType>, public core::ILocalize {
    REFLECTED(ui::UIObject<ShopType>)

    engine::Ref<UIShopTypeContainer> parentContainer;
    engine::Ref<engine::Image> panelImage;
    engine::Ref<engine::Label> text;

    void OnOriginSet() override;
    void OnLanguageSwitch() override;
    void OnChoise();  // a tap
    // Changes only the panel's picture: the choice itself is kept by the container.
    void ShowChosen(bool chosen);
};

// The shop's shelves, and what stands on the chosen one.
class UIShopTypeContainer
    : public ui::UIContainerWithPool<UIShopTypeObject, ShopType, ShopPackType> {
    REFLECTED(ui::UIContainerWithPool<UIShopTypeObject, ShopType, ShopPackType>)

    engine::Ref<UIScrollRectShop> shopItemsPanel;

    // Two ShopType objects of the same type count as one, which lets a temporary one find its
    // button.
    ShopPackType GetKey(const ShopType& type) const override { return type.shopType; }
    void UpdateContainer() override;
    void OnChoiseShopType(const ShopType& type);

private:
    // Owns what the buttons and lastChosen refer to. Each lies on the heap, so its address holds
    // when the list grows.
    std::vector<std::unique_ptr<ShopType>> types;
    engine::Ref<ShopType> lastChosen;
};

}  // namespace shop
