/*
 * Hands the tooltip to the nearest CreatorPopup above when the mouse enters, and calls ShowTooltip
 * without it on leaving.
 */
#include "tools/editor/toolbar/UIClickTool.h"

#include "tools/editor/popup/CreatorPopup.h"

namespace tools {

FIELDS(UIClickTool, artContainer, tooltip)

void UIClickTool::WhenEntered(const engine::Pointer&) {
    Object().FindAbove<CreatorPopup>()->ShowTooltip(tooltip);
}

void UIClickTool::WhenLeft(const engine::Pointer&) {
    Object().FindAbove<CreatorPopup>()->ShowTooltip();
}

}  // namespace tools
