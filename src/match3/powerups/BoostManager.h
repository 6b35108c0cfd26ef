#pragma once

#include "engine/scene/Routine.h"

namespace match3 {

class Bomb;
class Chip;

// What comes of two power-ups of a kind when they are swapped.
class BoostManager : public engine::Component {
    REFLECTED(engine::Component)

    // Between the first sight of two rainbows' mix and its wave; in seconds.
    float rainbowMixDelay = 0.5f;

    // The first has been dragged onto the second. False when nothing comes of it.
    static bool MixPowerups(Chip& a, Chip& b);

    // Of the two in one.
    static int GetEnerge(const Bomb& a, const Bomb& b);

    void WhenCreated() override { main = this; }

private:
    static void MixBombs(Bomb& a, Bomb& b);
    // The whole board is hit, in a wave that begins where the second lies.
    engine::Routine RainbowMixExposionRoutine(engine::Ref<Chip> a, engine::Ref<Chip> b);

    static inline engine::Ref<BoostManager> main;
};

}  // namespace match3
