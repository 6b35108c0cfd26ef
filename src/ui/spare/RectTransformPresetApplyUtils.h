#pragma once

#include "engine/scene/RectTransform.h"
#include "ui/toolkit/ChildAlignment.h"

namespace ui {

struct RectTransformPresetApplyUtils {
    enum class Pivot { Stays, Moves };
    enum class Position { Stays, Moves };

    // Anchors an element to one of nine points of its parent; its size stays. Its pivot can move to
    // the same point of its own, and it itself to that point of the parent.
    static void ApplyAnchorPreset(engine::RectTransform& rect, ChildAlignment point, Pivot pivot,
                                  Position position);
};

}  // namespace ui
