#pragma once

#include "match3/board/ContentAssistant.h"
#include "match3/board/Slot.h"

namespace match3 {

// A new layer of a kind on a cell; null when it has no row in Pieces.scene.
template <class T>
T* LayOn(Slot& slot, std::string_view name) {
    T* layer = ContentAssistant::GetItem<T>(name, {}, &slot.Object());
    if (layer) {
        slot.Put(*layer);
    }
    return layer;
}

}  // namespace match3
