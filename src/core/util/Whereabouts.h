#pragma once

namespace core {

// Of the player, by the scene that is active.
struct Whereabouts {
    static bool IsInPark();
    static bool IsInLevel();
};

}  // namespace core
