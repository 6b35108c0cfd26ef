#include "tools/editor/overlay/SlotOverlay.h"

#include <algorithm>

namespace tools {

FIELDS(SlotOverlay, overlayRoot, overlayItems)

void SlotOverlay::UpdateOverlay(match3::CellData& cell) {
    uiOverlayItems.resize(overlayItems->array.size());
    for (std::size_t i = 0; i < uiOverlayItems.size(); ++i) {
        const OverlayItem& item = *overlayItems->array[i];
        if (item.Need(cell)) {
            (uiOverlayItems[i] ? *uiOverlayItems[i] : Instantiate(item, i)).Show(item, cell);
        } else if (uiOverlayItems[i]) {
            uiOverlayItems[i]->Hide();
        }
    }
}

void SlotOverlay::HideAll() {
    for (const engine::Ref<UIOverlayItem>& view : uiOverlayItems) {
        if (view) {
            view->Hide();
        }
    }
}

// Among the others in the order of their kinds.
UIOverlayItem& SlotOverlay::Instantiate(const OverlayItem& item, std::size_t index) {
    auto& view = item.view->Make(overlayRoot).Need<UIOverlayItem>();
    const auto before = uiOverlayItems.begin() + static_cast<std::ptrdiff_t>(index);
    const auto place = std::count_if(uiOverlayItems.begin(), before,
                                     [](const auto& other) { return other != nullptr; });
    view.Object().SetSiblingIndex(static_cast<int>(place));
    uiOverlayItems[index] = &view;
    return view;
}

}  // namespace tools
