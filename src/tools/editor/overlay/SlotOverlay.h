#pragma once

#include <vector>

#include "tools/editor/overlay/OverlayItem.h"
#include "tools/editor/overlay/UIOverlayItem.h"

namespace tools {

// The marks of one cell. Each is made when it is first needed.
class SlotOverlay : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> overlayRoot;
    engine::Ref<OverlayItemsArray> overlayItems;

    void UpdateOverlay(match3::CellData& cell);
    void HideAll();

private:
    UIOverlayItem& Instantiate(const OverlayItem& item, std::size_t index);

    std::vector<engine::Ref<UIOverlayItem>> uiOverlayItems;  // null: never needed yet
};

}  // namespace tools
