#pragma once

#include "match3/board/Side.h"

namespace match3 {

// The side to which something drives; Null for what is no direction.
constexpr Side SideOf(MoveDirection direction) {
    switch (direction) {
        case MoveDirection::Down:
            return Side::Bottom;
        case MoveDirection::Up:
            return Side::Top;
        case MoveDirection::Left:
            return Side::Left;
        case MoveDirection::Right:
            return Side::Right;
    }
    return Side::Null;
}

}  // namespace match3
