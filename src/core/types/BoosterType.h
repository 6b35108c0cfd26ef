#pragma once

namespace core {

// What helps in a level. The numbers stand in saves.
enum class BoosterType {
    // Chosen before a level
    Lightning = 0,
    TwoBombs = 5,
    DynamiteAndLightning = 6,

    // Used during a level
    Hammer = 1,
    Glove = 8,
    CrossRocket = 9,

    // Never offered; the level from which the energy bottle is there is that of OrangeLighting.
    Bomb = 2,
    Dynamite = 3,
    Warhead = 4,
    OrangeLighting = 7
};

}  // namespace core
