/*
 * Sets elements on the points that the line yields for their number: when the list is replaced,
 * after reading, or on request.
 */
#include "ui/toolkit/UILineRendererLayout.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(UILineRendererLayout, lineRenderer, m_childrens)
METHODS(UILineRendererLayout, RecalculatePositions)

void UILineRendererLayout::SetChildrens(std::vector<engine::Ref<engine::SceneObject>> children) {
    m_childrens = std::move(children);
    RecalculatePositions();
}

void UILineRendererLayout::RecalculatePositions() {
    std::vector<engine::Vec2> points =
        lineRenderer->PointsAlong(static_cast<int>(m_childrens.size()));
    // Expects no more points than elements.
    for (std::size_t i = 0; i < points.size(); ++i) {
        m_childrens[i]->SetPosition(points[i]);
    }
}

void UILineRendererLayout::WhenRead() {
    // RecalculatePositions checks nothing itself, so the line, its points and the elements are
    // checked here first. An empty list counts as complete.
    bool complete =
        std::ranges::all_of(m_childrens, [](const auto& child) { return child != nullptr; });
    if (lineRenderer && !lineRenderer->points.empty() && complete) {
        RecalculatePositions();
    }
}

}  // namespace ui
