#pragma once

namespace match3 {

// What hits a cell.
struct Interact {
    enum class Explosion { Fire = 0, Physical = 1, FireRocket = 2 };

    struct ExplosionInfo {
        Explosion type = Explosion::Fire;
        bool isOnce = false;  // breaks at most one level of a thing in each move
    };

    struct MatchInfo {
        bool notify = false;  // whether others hear of what it destroys
    };
};

}  // namespace match3
