/*
 * Compares sizes at each step, and stores the new one before raising the event.
 */
#include "sdk/spare/ScreenSizeEventManager.h"

#include "engine/draw/Display.h"

namespace sdk {

FIELDS(ScreenSizeEventManager)

void ScreenSizeEventManager::EachStep() {
    if (_size != engine::Display::Size()) {
        _size = engine::Display::Size();
        ScreenSizeChaned();
    }
}

}  // namespace sdk
