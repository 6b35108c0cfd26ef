/*
 * Hands out prepared places by index, switching each on; a wrong index is logged.
 */
#include "ui/toolkit/UIElementPlacement.h"

#include "engine/base/Log.h"
#include "engine/scene/World.h"

namespace ui {

FIELDS(UIElementPlacement, positions)

engine::RectTransform& UIElementPlacement::GetPosition(int i) {
    if (i < 0 || i >= std::ssize(positions)) {
        engine::Log::Error("Wrong position index - {0}.", i);
        // The caller gets a reference, so something must exist; each wrong call makes another
        // object.
        return engine::World::Current().Create("placement").Add<engine::RectTransform>();
    }
    positions[i]->Object().SetActive(true);
    return *positions[i];
}

}  // namespace ui
