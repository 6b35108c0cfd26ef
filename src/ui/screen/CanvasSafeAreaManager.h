#pragma once

#include "engine/base/Vector.h"
#include "engine/scene/Component.h"

namespace ui {

// Keeps the interface away from notches and round corners at the screen's sides. It looks once, at
// the start.
class CanvasSafeAreaManager : public engine::Component {
    REFLECTED(engine::Component)

    // In pixels of the screen, as far from the left as from the right; empty before the start.
    static engine::Rect SafeRect() { return safeRect; }

    engine::Ref<engine::SceneObject> safeAreaRoot;  // of all that stays inside
    engine::Ref<engine::SceneObject> leftSafeAreaMask;
    engine::Ref<engine::SceneObject> rightSafeAreaMask;
    bool useOutSafeRect = true;  // the masks cover what lies outside
    bool applySafeArea = true;

    void WhenStarted() override;

private:
    void ApplySafeArea(float screenWidth);

    static inline engine::Rect safeRect;
};

}  // namespace ui
