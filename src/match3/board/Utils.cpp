/*
 * Answers questions about directions by small lookups that build on each other, and holds the wait
 * used for conditions that must last. A slanted side is split into its horizontal and vertical
 * part; offsets come from these parts, and so does the move direction of sides other than Top and
 * Bottom. The direction functions keep no state, whereas WaitFor hands out a check that carries
 * its own counter from step to step.
 */
#include "match3/board/Utils.h"

#include "engine/base/Maths.h"
#include "engine/scene/Time.h"
#include "match3/board/Driving.h"

namespace match3 {

int Utils::SideOffsetX(Side side) {
    Side horizontal = SideHorizontal(side);
    return horizontal == Side::Right ? 1 : horizontal == Side::Left ? -1 : 0;
}

int Utils::SideOffsetY(Side side) {
    Side vertical = SideVertical(side);
    return vertical == Side::Top ? 1 : vertical == Side::Bottom ? -1 : 0;
}

Side Utils::SideHorizontal(Side side) {
    switch (side) {
        case Side::Right:
        case Side::TopRight:
        case Side::BottomRight:
            return Side::Right;
        case Side::Left:
        case Side::TopLeft:
        case Side::BottomLeft:
            return Side::Left;
        default:
            return Side::Null;
    }
}

Side Utils::SideVertical(Side side) {
    switch (side) {
        case Side::Top:
        case Side::TopRight:
        case Side::TopLeft:
            return Side::Top;
        case Side::Bottom:
        case Side::BottomRight:
        case Side::BottomLeft:
            return Side::Bottom;
        default:
            return Side::Null;
    }
}

Side Utils::MirrorSide(Side side) {
    switch (side) {
        case Side::Top:
            return Side::Bottom;
        case Side::Bottom:
            return Side::Top;
        case Side::Right:
            return Side::Left;
        case Side::Left:
            return Side::Right;
        case Side::TopRight:
            return Side::BottomLeft;
        case Side::TopLeft:
            return Side::BottomRight;
        case Side::BottomRight:
            return Side::TopLeft;
        case Side::BottomLeft:
            return Side::TopRight;
        default:
            return Side::Null;
    }
}

// Slanted sides and Null fall through to 0, the same answer as Right, so the caller has to sort
// them out first.
float Utils::AngleOf(Side side) {
    return side == Side::Top ? 90.f : side == Side::Left ? 180.f : side == Side::Bottom ? 270.f : 0;
}

// Top and Bottom are settled first; the rest goes by its horizontal part, so TopRight gives Right.
// Null has no such part and comes out as Left.
MoveDirection Utils::ConvertToMoveDirection(Side side) {
    if (side == Side::Top) {
        return MoveDirection::Up;
    }
    if (side == Side::Bottom) {
        return MoveDirection::Down;
    }
    return SideHorizontal(side) == Side::Right ? MoveDirection::Right : MoveDirection::Left;
}

MoveDirection Utils::GetReversDirection(MoveDirection direction) {
    return ConvertToMoveDirection(MirrorSide(SideOf(direction)));
}

// The factor turns degrees into radians. Turning (1, 0) by 90 gives about (0, 1).
engine::Vec3 Utils::Rotate2DVec(engine::Vec3 vector, float angle) {
    float radians = angle * 0.017453292f;
    float sine = engine::Sin(radians);
    float cosine = engine::Cos(radians);
    return {cosine * vector.x - sine * vector.y, sine * vector.x + cosine * vector.y};
}

engine::Wait Utils::WaitFor(std::function<bool()> condition, float delay) {
    std::int64_t needed = engine::Time::StepsBeyond(delay);
    // The condition is asked once at the call, before it is moved into the check, and a true
    // answer counts as the first step held.
    std::int64_t held = condition() ? 1 : 0;
    return engine::Until([condition = std::move(condition), needed, held]() mutable {
        if (!condition()) {
            // A single false answer throws away what was counted, so the time starts afresh.
            held = 0;
            return false;
        }
        // With needed = 3 and a condition that holds from the call on, held is 1, 2, 3 at the
        // checks and the third ends the wait. After a break it starts from 0, and the fourth check
        // in a row ends it.
        return held++ >= needed;
    });
}

}  // namespace match3
