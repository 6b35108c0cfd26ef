#pragma once

#include <array>

#include "ui/toolkit/InfinityScroll.h"

namespace ui {

// Comes to rest only where an item begins.
class InfinityScrollSnap : public InfinityScroll {
    REFLECTED(InfinityScroll)

    engine::Vec2 size;             // of an item; 0 lets that direction roll freely
    float m_Elasticity = 0.1f;     // seconds in which it finds its place
    float maxScrollVelocity = 50;  // slower, it looks for one:
    float minVelocityForNext = 5;  // the next in its way, or the nearest when it is slower still

    void SetPosition(int index);
    // So many items on, gliding.
    void MovePositions(int count);

    void EachLateStep() override;
    void WhenDragPossible(const engine::Pointer& pointer) override;
    void WhenDragBegins(const engine::Pointer& pointer) override;

protected:
    bool IsRolling() const override;
    void Roll(engine::Axis axis) override;

private:
    struct Snap {
        bool running = false;
        float target = 0;
    };
    Snap& SnapOn(engine::Axis axis) { return snaps[static_cast<std::size_t>(axis)]; }
    void SnapTo(engine::Axis axis, double item);
    void LookForItem(engine::Axis axis);

    std::array<Snap, 2> snaps;
};

}  // namespace ui
