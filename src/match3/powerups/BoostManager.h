#pragma once

#include <functional>
#include <vector>

#include "engine/scene/Routine.h"
#include "match3/board/Side.h"

namespace match3 {

class Bomb;
class Chip;
class Slot;

// What comes of two power-ups of a kind when they are swapped, and pieces that change their colour.
class BoostManager : public engine::Component {
    REFLECTED(engine::Component)

    // Between the first sight of two rainbows' mix and its wave; in seconds.
    float rainbowMixDelay = 0.5f;

    // The first has been dragged onto the second. False when nothing comes of it.
    static bool MixPowerups(Chip& a, Chip& b);

    // Of the two in one.
    static int GetEnerge(const Bomb& a, const Bomb& b);

    // Turns so many plain pieces of the board into ones of the colour `chipId`. They come out of
    // the things in `pos`, one of each, and fly to their cells. It begins at a cell of the board;
    // where there is none, nothing happens.
    using BirthPlaces = std::vector<engine::Ref<engine::SceneObject>>;
    // Leaves what a goal wants, and what the level keeps.
    static void ApplyChipConvert(const BirthPlaces& pos, int centerX, int centerY, int chipId,
                                 int pointsCount);
    // For a well: leaves what has the colour of any well.
    static void ApplyChipConvertWell(const BirthPlaces& pos, int centerX, int centerY, int chipId,
                                     int pointsCount);
    // The same for who waits until they have landed and chooses what may turn.
    static engine::Routine ThrowPieces(BirthPlaces pos, int chipId,
                                       std::function<bool(const Chip&)> mayTurn);
    static bool NonCollectionItem(const Chip& chip);  // no goal wants it

    void WhenCreated() override { main = this; }

private:
    static std::vector<engine::Ref<Slot>> DrawCells(
        int count, const std::function<bool(const Chip&)>& mayTurn);
    static void Convert(const BirthPlaces& pos, Cell centre, int chipId, int pointsCount,
                        float secondsOfRest, const std::function<bool(const Chip&)>& mayTurn);
    engine::Routine ChipConvertRoutine(BirthPlaces pos, std::vector<engine::Ref<Slot>> usedSlots,
                                       int chipId, float secondsOfRest);

    static void MixBombs(Bomb& a, Bomb& b);
    // The whole board is hit, in a wave that begins where the second lies.
    engine::Routine RainbowMixExposionRoutine(engine::Ref<Chip> a, engine::Ref<Chip> b);

    static inline engine::Ref<BoostManager> main;
};

}  // namespace match3
