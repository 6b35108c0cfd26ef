/*
 * Fills the shelf with cards, counts its pages and shows a dot for each. Dots are never removed:
 * Init switches off those beyond the page count.
 */
#include "shop/lists/UIScrollRectShop.h"

namespace shop {

FIELDS(UIScrollRectShop, pageSize, container, templateDot)

// The cards lie in one row: pages are only counted.
void UIScrollRectShop::Init() {
    size = pagesOfItems;
    SetCurrentImmediately(0);
    for (std::size_t i = 0; i < dots.size(); ++i) {
        // A single page shows no dot.
        dots[i]->SetActive(size > 1 && static_cast<int>(i) < size);
        dots[i]->SetValue(i == 0);
    }
}

void UIScrollRectShop::CreateContainers(const std::vector<ShopItem*>& items) {
    container->UpdateContainer(items);
    // Rounds up: with a pageSize of 4, 8 items give 2 pages and 9 give 3. pageSize must be above
    // 0.
    pagesOfItems = (static_cast<int>(items.size()) + pageSize - 1) / pageSize;
    while (static_cast<int>(dots.size()) < pagesOfItems) {
        auto& dot = core::InstantiateExtension::InstantiateClone(
            *templateDot, *templateDot->Object().Parent(), core::Sibling::SetAsLastSibling,
            core::CopyIs::On);
        // The page is fixed before the dot joins the list, so the first dot gets 0.
        dot.button->clicked.Add(this,
                                [this, page = static_cast<int>(dots.size())] { SetCurrent(page); });
        dots.emplace_back(&dot);
    }
    Init();
}

}  // namespace shop
