#pragma once

namespace match3 {

// How often the player has lost the level that is being opened: levels ease for who keeps losing.
class LevelLosses {
public:
    // -1: nothing is known of its line yet. Testers try each level as if it were their first time.
    static int Count();

    static inline int withoutSave = 0;  // of a computer that plays by itself
};

}  // namespace match3
