#pragma once

#include <algorithm>
#include <array>
#include <functional>
#include <vector>

#include "engine/base/Random.h"
#include "engine/base/Vector.h"
#include "engine/scene/Routine.h"
#include "match3/board/Side.h"

namespace match3 {

// What the board and its pieces share: directions, waiting, random choice.
struct Utils {
    static constexpr std::array allSides{Side::Top,         Side::Bottom,    Side::Right,
                                         Side::Left,        Side::TopLeft,   Side::TopRight,
                                         Side::BottomRight, Side::BottomLeft};
    static constexpr std::array straightSides{Side::Top, Side::Bottom, Side::Right, Side::Left};
    static constexpr std::array slantedSides{Side::TopLeft, Side::TopRight, Side::BottomRight,
                                             Side::BottomLeft};

    static int SideOffsetX(Side side);
    static int SideOffsetY(Side side);
    static Cell SideOffset(Side side) { return {SideOffsetX(side), SideOffsetY(side)}; }
    static Side SideHorizontal(Side side);  // Right for TopRight
    static Side SideVertical(Side side);
    static Side MirrorSide(Side side);
    static float AngleOf(Side side);  // of a straight one, in degrees, counter-clockwise from Right

    static MoveDirection ConvertToMoveDirection(Side side);  // a slanted one goes sideways
    static MoveDirection GetReversDirection(MoveDirection direction);

    // Counter-clockwise, in degrees; z becomes 0.
    static engine::Vec3 Rotate2DVec(engine::Vec3 vector, float angle);

    // Until the condition has held without a break for more than so many seconds, and holds still:
    //
    //     co_await Utils::WaitFor(&SessionAssistant::CanIWait, 0.5f);
    static engine::Wait WaitFor(std::function<bool()> condition, float delay);

    // Tries so many times to move a random element; one that is on the blacklist stays, and the try
    // is used up.
    template <class T>
    static void RandomMigrate(std::vector<T>& to, std::vector<T>& from, int count,
                              const std::vector<T>& blacklist) {
        count = std::min(count, static_cast<int>(from.size()));
        for (int i = 0; i < count; ++i) {
            int index = engine::Random::Rules().Range(0, static_cast<int>(from.size()));
            if (std::ranges::find(blacklist, from[index]) == blacklist.end()) {
                to.push_back(from[index]);
                from.erase(from.begin() + index);
            }
        }
    }
};

}  // namespace match3
