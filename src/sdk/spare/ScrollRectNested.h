#pragma once

#include "engine/canvas/ScrollView.h"

namespace sdk {

// A scroll view within another one that moves the same way. Where it can't go on, the other one
// does; when the finger turns back, it moves itself again.
class ScrollRectNested : public engine::ScrollView {
    REFLECTED(engine::ScrollView)
    engine::Ref<engine::ScrollView> _parentScrollRect;
    // From where on it counts as being at an end: see Position().
    engine::Vec2 _minLimit{0.01f, 0.01f};
    engine::Vec2 _maxLimit{0.99f, 0.99f};

    void WhenDragPossible(const engine::Pointer& pointer) override;
    void WhenDragged(const engine::Pointer& pointer) override;
    void WhenDragEnds(const engine::Pointer& pointer) override;

private:
    bool IsAtEnd(engine::Axis axis, const engine::Pointer& pointer) const;

    bool _isParentScrolled = false;
};

}  // namespace sdk
