/*
 * Makes a button for each shelf and shows the items of the chosen one. UpdateContainer adds
 * missing buttons and then takes the same path as a tap: OnChoiseShopType marks the button, has
 * the locks checked and passes the items to shopItemsPanel.
 */
#include "shop/lists/UIShopTypeContainer.h"

#include "engine/data/FieldText.h"

namespace shop {

FIELDS(UIShopTypeObject, panelImage, text)
METHODS(UIShopTypeObject, OnChoise)
FIELDS(UIShopTypeContainer, shopItemsPanel)

std::string ShopType::Name() const {
    // Animals, for example, is looked up as "Animals.Name".
    return core::Language::Get(engine::NameOf(shopType) + ".Name", "Shop");
}

void UIShopTypeObject::OnOriginSet() {
    Object().SetName(engine::NameOf(Origin()->shopType));
    text->SetText(Origin()->Name());
}

void UIShopTypeObject::OnLanguageSwitch() {
    // The language may change before the button has a shelf to name.
    if (Origin()) {
        OnOriginSet();
    }
}

void UIShopTypeObject::OnChoise() {
    parentContainer->OnChoiseShopType(*Origin());
}

void UIShopTypeObject::ShowChosen(bool chosen) {
    panelImage->picture = chosen ? "shared:row-chosen" : "shared:row";
}

void UIShopTypeContainer::UpdateContainer() {
    for (auto& [type, items] : ShopController::Instance()->shopItemsDictionary) {
        // Serves only as a key for the search. A lasting ShopType is made just for a shelf without
        // a button.
        ShopType wanted(type);
        if (!Contains(wanted)) {
            types.push_back(std::make_unique<ShopType>(type));
            Add(*types.back())->parentContainer = this;
        }
    }
    // An earlier choice is kept, so the first shelf is taken only when there is none.
    if (!lastChosen && !types.empty()) {
        lastChosen = types.front().get();
    }
    if (lastChosen) {
        OnChoiseShopType(*lastChosen);
    }
    Base::UpdateContainer();
}

void UIShopTypeContainer::OnChoiseShopType(const ShopType& type) {
    lastChosen = const_cast<ShopType*>(&type);
    Foreach([&](UIShopTypeObject& each) { each.ShowChosen(each.Origin() == &type); });
    // Null leaves the panel as it was.
    if (auto* items = ShopController::Instance()->GetAndCheckShopItems(type.shopType)) {
        shopItemsPanel->CreateContainers(*items);
    }
}

}  // namespace shop
