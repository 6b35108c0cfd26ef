#include "ui/toolkit/InfinityScrollSnap.h"

#include <cmath>

#include "engine/base/Maths.h"
#include "engine/motion/Spring.h"

namespace ui {

using engine::Axis;
using engine::Pointer;
using engine::RoundHalfEven;

FIELDS(InfinityScrollSnap, size, m_Elasticity, maxScrollVelocity, minVelocityForNext)
METHODS(InfinityScrollSnap, SetPosition, MovePositions)

void InfinityScrollSnap::SetPosition(int index) {
    if (horizontal) {
        m_position.x = -size.x * static_cast<float>(index);
    }
    if (vertical) {
        m_position.y = -size.y * static_cast<float>(index);
    }
    SetContentAnchoredPosition(m_position);
}

void InfinityScrollSnap::MovePositions(int count) {
    for (Axis axis : {Axis::Horizontal, Axis::Vertical}) {
        bool isOn = axis == Axis::Horizontal ? horizontal : vertical;
        if (isOn && Along(axis, size) != 0) {
            float from = SnapOn(axis).running ? SnapOn(axis).target : Along(axis, m_position);
            SnapTo(axis, RoundHalfEven(from / Along(axis, size)) - count);
        }
    }
}

void InfinityScrollSnap::SnapTo(Axis axis, double item) {
    SnapOn(axis) = {true, static_cast<float>(item * Along(axis, size))};
}

void InfinityScrollSnap::EachLateStep() {
    if (!m_Dragging) {
        LookForItem(Axis::Horizontal);
        LookForItem(Axis::Vertical);
    }
    InfinityScroll::EachLateStep();
}

void InfinityScrollSnap::LookForItem(Axis axis) {
    float item = Along(axis, size);
    float speed = Along(axis, m_Velocity);
    if (item == 0 || SnapOn(axis).running || std::abs(speed) >= maxScrollVelocity) {
        return;
    }
    constexpr double Nothing = 1e-5;
    double place = Along(axis, m_position) / item;
    double nearest = RoundHalfEven(place);
    if (std::abs(place - nearest) > Nothing) {
        double next = speed > 0 ? std::ceil(place) : std::floor(place);
        SnapTo(axis, std::abs(speed) < minVelocityForNext ? nearest : next);
    }
}

bool InfinityScrollSnap::IsRolling() const {
    return InfinityScroll::IsRolling() || snaps[0].running || snaps[1].running;
}

void InfinityScrollSnap::Roll(Axis axis) {
    Snap& snap = SnapOn(axis);
    if (!snap.running) {
        return InfinityScroll::Roll(axis);
    }
    constexpr float Arrived = 0.1f;
    float& place = Along(axis, m_position);
    engine::Spring<float> spring{place, Along(axis, m_Velocity), m_Elasticity};
    place = spring.Follow(snap.target, engine::Time::RealDelta());
    Along(axis, m_Velocity) = spring.speed;
    if (std::abs(spring.speed) < 1) {
        Along(axis, m_Velocity) = 0;
        snap.running = false;
        place = std::abs(snap.target - place) < Arrived ? snap.target : place;
    }
}

void InfinityScrollSnap::WhenDragPossible(const Pointer& pointer) {
    InfinityScroll::WhenDragPossible(pointer);
    snaps = {};
}

void InfinityScrollSnap::WhenDragBegins(const Pointer& pointer) {
    InfinityScroll::WhenDragBegins(pointer);
    snaps = {};
}

}  // namespace ui
