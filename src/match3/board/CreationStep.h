#pragma once

#include <functional>

#include "engine/base/Registry.h"

namespace match3 {

class Slot;
struct CellData;

// What building a board does, in this order.
enum class Creation {
    GeneratePath,
    GenerateWater,
    GenerateJelly,
    GenerateSteelPlate,
    GenerateGnomes,
    GenerateBottles,
    GenerateFlowerbeds,
    GenerateObstacles,
    GenerateWalls,
    GenerateTransporters,
    GeneratePlateFruits,
    GenerateGround,
    GenerateChips,
    GenerateStatues,
    GenerateRandomWhaleKillers,
    GenerateLizards,
    GeneratePortals,
    GenerateCollectors,
    GenerateBlocks,
    GenerateColorBox,
    GenerateHoney,
    GenerateSoapBubbles,
    GenerateSpecialSlotGenerators,
    GenerateHiddenAnimals,
    GenerateHazelnut,
    GenerateExplodingBox,
    GenerateGrassCarpet,
    GeneratePlaidAbility
};
constexpr int CreationCount = 28;

// Fills one of the steps. A layer or a kind of piece brings its own, in its own file:
//
//     static void PlaceJelly(Slot& slot, const CellData& cell) {
//         if (cell.leaf > 0) { ...
//     }
//     static const CreationStep jelly(Creation::GenerateJelly, PlaceJelly);
//
// It is called for each cell, column by column from the left and each from the bottom up, or once
// for the whole board. Several may fill one step: they run in the order of their files' names. One
// that Replaces runs alone: so an editor takes a step over.
class CreationStep {
public:
    using ForCell = void (*)(Slot& slot, const CellData& cell);
    using ForBoard = void (*)();

    // A level may go on with more cells: then all steps run again, as a rule for those alone.
    enum class Cells { New, All };

    CreationStep(Creation step, ForCell run, Cells cells = Cells::New,
                 const engine::Claim& claim = {});
    CreationStep(Creation step, ForBoard run, const engine::Claim& claim = {});

    static void RunAll();

    // What fails there is said in the log, and the rest of the board is built.
    static void Try(const Slot& slot, const std::function<void()>& build);

private:
    engine::Registered known;
};

}  // namespace match3
