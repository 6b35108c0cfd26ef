/*
 * Turns dragging into a position without limits and lets it roll on afterwards. Each late step of
 * a drag measures the speed, and the rolling then uses it up. Listeners get the position, not the
 * difference.
 */
#include "ui/toolkit/InfinityScroll.h"

#include <cmath>

#include "engine/input/HitTest.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace ui {

using engine::Axis;
using engine::Pointer;
using engine::Time;
using engine::Vec2;

FIELDS(InfinityScroll, m_OnValueChanged, horizontal, vertical, m_DecelerationRate)

void InfinityScroll::SetContentAnchoredPosition(Vec2 position) {
    // Compares with the position of the last UpdatePrevData, so this must be called before that,
    // or the change goes unnoticed.
    if (position != m_PrevPosition) {
        m_OnValueChanged({horizontal ? position.x : 0, vertical ? position.y : 0});
    }
}

void InfinityScroll::WhenDragPossible(const Pointer&) {
    // A new touch stops the rolling.
    m_Velocity = {};
    UpdatePrevData();
}

void InfinityScroll::WhenDragBegins(const Pointer& pointer) {
    m_PointerStartLocalCursor = PlaceOn(*Object().Rect(), pointer.place);
    m_ContentStartPosition = m_position;
    m_Dragging = true;
}

void InfinityScroll::WhenDragged(const Pointer& pointer) {
    Vec2 moved = PlaceOn(*Object().Rect(), pointer.place) - m_PointerStartLocalCursor;
    m_position = m_ContentStartPosition + moved;
    SetContentAnchoredPosition(m_position);
}

void InfinityScroll::EachLateStep() {
    if (m_Dragging) {
        Vec2 speed = (m_position - m_PrevPosition) / Time::RealDelta();
        // Smooths out jerks of the finger: at 0.02 seconds a step, the new speed has a weight of
        // 0.2.
        m_Velocity = Mix(m_Velocity, speed, 10 * Time::RealDelta());
        UpdatePrevData();
    } else if (IsRolling()) {
        Roll(Axis::Horizontal);
        Roll(Axis::Vertical);
        SetContentAnchoredPosition(m_position);
        UpdatePrevData();
    }
}

void InfinityScroll::Roll(Axis axis) {
    float& speed = Along(axis, m_Velocity);
    // The rate is what remains after one second, however many steps it has: at 0.1, a speed of
    // 1000 falls to 100.
    speed *= std::pow(m_DecelerationRate, Time::RealDelta());
    // The power alone would never reach zero.
    speed = std::abs(speed) < 1 ? 0 : speed;
    Along(axis, m_position) += speed * Time::RealDelta();
}

}  // namespace ui
