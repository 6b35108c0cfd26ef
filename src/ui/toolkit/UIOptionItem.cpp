/*
 * Passes its id to the onSelect callback, or does nothing without one.
 */
#include "ui/toolkit/UIOptionItem.h"

namespace ui {

FIELDS(UIOptionItem, id, text)
METHODS(UIOptionItem, OnSelect)

void UIOptionItem::OnSelect() {
    if (onSelect) {
        onSelect(id);
    }
}

}  // namespace ui
