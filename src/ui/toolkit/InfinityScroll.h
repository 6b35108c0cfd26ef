#pragma once

#include "engine/base/Event.h"
#include "engine/input/Pointer.h"
#include "engine/scene/RectTransform.h"

namespace ui {

// A place without bounds that a finger drags and that rolls out. It moves nothing itself: whoever
// listens does, a UIControlledGridInfinity for one:
//
//     icons: Image card, size 600 120
//       + InfinityScroll horizontal, m_OnValueChanged ring.SetOffset
class InfinityScroll : public engine::Component, public engine::TakesDrag {
    REFLECTED(engine::Component)

    engine::Event<engine::Vec2> m_OnValueChanged;
    bool horizontal = false;
    bool vertical = false;
    float m_DecelerationRate = 0.135f;  // of its speed, after a second

    // Tells it to all who listen, if it is a new one.
    virtual void SetContentAnchoredPosition(engine::Vec2 position);

    void WhenDisabled() override { m_Velocity = {}; }
    void EachLateStep() override;
    void WhenDragPossible(const engine::Pointer& pointer) override;
    void WhenDragBegins(const engine::Pointer& pointer) override;
    void WhenDragged(const engine::Pointer& pointer) override;
    void WhenDragEnds(const engine::Pointer&) override { m_Dragging = false; }

protected:
    virtual bool IsRolling() const { return m_Velocity != engine::Vec2(); }
    virtual void Roll(engine::Axis axis);  // one step

    engine::Vec2 m_position;
    engine::Vec2 m_Velocity;
    bool m_Dragging = false;

private:
    void UpdatePrevData() { m_PrevPosition = m_position; }

    engine::Vec2 m_PrevPosition;
    engine::Vec2 m_PointerStartLocalCursor;
    engine::Vec2 m_ContentStartPosition;
};

}  // namespace ui
