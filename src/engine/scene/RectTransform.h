#pragma once

#include <array>

#include "engine/base/Vector.h"
#include "engine/scene/Component.h"

namespace engine {

enum class Axis { Horizontal, Vertical };
enum class Edge { Left, Right, Top, Bottom };

// One direction of a place or a size.
inline float& Along(Axis axis, Vec2& v) {
    return axis == Axis::Horizontal ? v.x : v.y;
}
inline float Along(Axis axis, const Vec2& v) {
    return axis == Axis::Horizontal ? v.x : v.y;
}

// The rectangle of an interface element. Two anchors, points in the parent's rectangle from (0, 0)
// lower left to (1, 1) upper right, hold it: anchored to one point it has a size of its own,
// between two it stretches with the parent. The pivot is the point of the rectangle that is placed
// and turned about.
class RectTransform : public Component {
    REFLECTED(Component)

    Vec2 AnchorMin() const { return anchorMin; }
    Vec2 AnchorMax() const { return anchorMax; }
    Vec2 Pivot() const { return pivot; }
    Vec2 AnchoredPosition() const { return anchoredPosition; }
    Vec2 SizeDelta() const { return sizeDelta; }
    void SetAnchors(Vec2 min, Vec2 max);  // the other numbers stay, so the rectangle moves
    void SetPivot(Vec2 pivot);
    void SetAnchoredPosition(Vec2 position);
    void SetSizeDelta(Vec2 size);  // the size beyond what the anchors span

    Vec2 Size() const;
    void SetSize(Vec2 size);  // whatever the anchors are
    void SetSize(Axis axis, float size);

    // Anchors it to one edge of the parent, so far inside and so large along that direction.
    void Pin(Edge edge, float inset, float size);
    // Fills the parent but for these margins.
    void Stretch(float left, float bottom, float right, float top);

    // Around the pivot, in the element's own units.
    Rect LocalRect() const;
    // Counter-clockwise from the lower left.
    std::array<Vec3, 4> WorldCorners() const;
    bool Contains(Vec2 worldPoint) const;
    Vec2 ToLocal(Vec2 worldPoint) const;

    void WhenRead() override;

private:
    friend class SceneObject;

    // The point of the parent from which the anchored position counts, in the parent's units.
    Vec2 AnchorPoint() const;
    Rect ParentRect() const;
    Vec2 LocalPosition() const { return AnchorPoint() + anchoredPosition; }
    void TakeLocalPosition(Vec2 position) { anchoredPosition = position - AnchorPoint(); }

    Vec2 anchorMin{0.5f, 0.5f};
    Vec2 anchorMax{0.5f, 0.5f};
    Vec2 pivot{0.5f, 0.5f};
    Vec2 anchoredPosition;
    Vec2 sizeDelta{100, 100};
};

}  // namespace engine
