#include "tools/editor/popup/CreatorSlot.h"

#include "tools/editor/popup/CreatorPopup.h"

namespace tools::NewCreator {

FIELDS(CreatorSlot, overlay)

void CreatorSlot::Init(int column, int line) {
    x = column;
    y = line;
}

void CreatorSlot::WhenPressed(const engine::Pointer&) {
    Object().FindAbove<CreatorPopup>()->OnSlotClick(*this);
}

void CreatorSlot::WhenEntered(const engine::Pointer&) {
    Object().FindAbove<CreatorPopup>()->OnSlotPointerEntered(*this);
}

}  // namespace tools::NewCreator
