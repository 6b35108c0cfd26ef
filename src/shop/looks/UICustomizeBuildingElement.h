#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "park/buildings/BuildingSkinOption.h"
#include "ui/toolkit/UIContainerWithPool.h"

namespace shop {

class UICustomizeBuildingWindow;

// A look to try on, with its price and what the park gains by it.
class UICustomizeBuildingElement : public ui::UIObject<park::BuildingSkinOption> {
    REFLECTED(ui::UIObject<park::BuildingSkinOption>)

    engine::Ref<engine::Image> mainSprite;
    engine::Ref<engine::Image> frame;
    engine::Ref<engine::RectTransform> raised;      // while it is chosen
    engine::Ref<engine::SceneObject> ownedElement;  // a tick
    engine::Ref<engine::SceneObject> priceElement;
    engine::Ref<engine::Label> priceTextElement;
    engine::Ref<engine::SceneObject> videoElement;  // in place of the price
    engine::Ref<engine::SceneObject> ratingElement;
    engine::Ref<engine::Label> ratingTextElement;

    // Prices aren't told while the choice is free, nor that of the chosen one: the button has it.
    enum class Prices { Hidden, Shown };
    void Show(bool isChosen, Prices prices);

    void OnOriginSet() override;
    void OnElementClick();  // a tap
};

class UICustomizeBuildingList
    : public ui::UIContainerWithPool<UICustomizeBuildingElement, park::BuildingSkinOption,
                                     std::string> {
    REFLECTED(
        ui::UIContainerWithPool<UICustomizeBuildingElement, park::BuildingSkinOption, std::string>)
    std::string GetKey(const park::BuildingSkinOption& skin) const override { return skin.Name; }
};

}  // namespace shop
