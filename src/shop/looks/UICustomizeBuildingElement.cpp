/*
 * Draws one look in the list. OnOriginSet fills in what belongs to the look itself, and Show sets
 * what depends on the choice, so the window calls Show on each element whenever another look is
 * chosen.
 */
#include "shop/looks/UICustomizeBuildingElement.h"

#include "engine/base/Format.h"
#include "shop/looks/UICustomizeBuildingWindow.h"

namespace shop {

FIELDS(UICustomizeBuildingElement, mainSprite, frame, raised, ownedElement, priceElement,
       priceTextElement, videoElement, ratingElement, ratingTextElement)
METHODS(UICustomizeBuildingElement, OnElementClick)
FIELDS(UICustomizeBuildingList)

void UICustomizeBuildingElement::OnOriginSet() {
    Object().SetName(Origin()->Name);
    mainSprite->picture = Origin()->UISprite;
    priceTextElement->SetText(std::to_string(Origin()->Price));
    ratingTextElement->SetText(engine::Format("+{0}", Origin()->Rating));
}

void UICustomizeBuildingElement::Show(bool isChosen, Prices prices) {
    constexpr float Height = 21;
    // An unowned look with a Rating of 5 and no placement shows its price until it is chosen, then
    // "+5" in its place. An owned one shows only the tick.
    const bool isForSale = !Origin()->Purchased && prices == Prices::Shown;
    frame->picture = isChosen ? "shared:frame-chosen" : "shared:frame";
    raised->SetAnchoredPosition({0, isChosen ? Height : 0});
    ownedElement->SetActive(Origin()->Purchased);
    const bool isForVideo = !Origin()->placement.empty();
    priceElement->SetActive(isForSale && !isChosen && !isForVideo);
    videoElement->SetActive(isForSale && !isChosen && isForVideo);
    ratingElement->SetActive(isForSale && isChosen && Origin()->Rating > 0);
}

void UICustomizeBuildingElement::OnElementClick() {
    // The window is found by place, so the element must lie beneath one in the scene.
    Object().FindAbove<UICustomizeBuildingWindow>()->OnElementClick(*this);
}

}  // namespace shop
