#pragma once

#include "engine/scene/RectTransform.h"

namespace ui {

// Where an element lies in its parent, as settings hold it.
struct RectTransformData {
    REFLECTED()
    engine::Vec2 anchoredPosition;
    engine::Vec2 sizeDelta;
    engine::Vec2 anchorMin{0, 0};
    engine::Vec2 anchorMax{1, 1};
    engine::Vec2 pivot{0.5f, 0.5f};
    engine::Vec3 rotation;  // angles in degrees
    engine::Vec3 scale{1, 1, 1};

    // Nothing without an element.
    void CopyRectTranformFromData(engine::RectTransform* rect) const;
    void CopyDataFromRectTransform(const engine::RectTransform* rect);
};

}  // namespace ui
