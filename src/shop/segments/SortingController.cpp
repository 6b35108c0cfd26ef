/*
 * Moves the shop elements that the player's segment names to the end of their layout. SortElements
 * picks the segment and IsMoved judges each child by its coins.
 */
#include "shop/segments/SortingController.h"

#include <algorithm>
#include <vector>

#include "shop/bank/IShopElement.h"

namespace shop {

FIELDS(SortingController, _segments)

// The starter pack stays in its place whatever a segment says.
static bool IsMoved(const engine::SceneObject& object, const PayerBankSegment& segment) {
    constexpr int StarterPack = 4000;
    const auto* element = object.Get<IShopElement>();
    // Both must be true to stay: 4000 coins that aren't a pack are moved like the rest.
    return element && std::ranges::count(segment.pricesToBeRemoved, element->Amount()) > 0 &&
           !(element->IsPack() && element->Amount() == StarterPack);
}

void SortingController::SortElements(engine::SceneObject& layout) const {
    // The first active segment decides alone; without one the order stays.
    auto active = std::ranges::find_if(_segments, &PayerBankSegment::IsActive);
    if (active == _segments.end()) {
        return;
    }
    // Collected first, because moving a child changes the list being walked.
    std::vector<engine::SceneObject*> moved;
    for (auto& child : layout.Children()) {
        if (IsMoved(*child, **active)) {
            moved.push_back(child.get());
        }
    }
    // Each goes to the end in turn, which keeps their order: from A B C D with A and C moved comes
    // B D A C.
    for (engine::SceneObject* element : moved) {
        element->SetSiblingIndex(static_cast<int>(layout.Children().size()));
    }
}

}  // namespace shop
