#pragma once

#include <vector>

#include "engine/canvas/Line.h"

namespace ui {

// Spreads elements evenly over a line, from its start to its end.
class UILineRendererLayout : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Line> lineRenderer;

    const std::vector<engine::Ref<engine::SceneObject>>& Childrens() const { return m_childrens; }
    void SetChildrens(std::vector<engine::Ref<engine::SceneObject>> children);
    void RecalculatePositions();

    void WhenRead() override;

private:
    engine::Refs<engine::SceneObject> m_childrens;
};

}  // namespace ui
