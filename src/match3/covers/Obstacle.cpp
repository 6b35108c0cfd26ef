#include "match3/covers/Obstacle.h"

#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/LevelData.h"

namespace match3 {

FIELDS(Obstacle)

// What swims or floats has its place in the water.
static void PlaceObstacle(Slot& slot, const CellData& cell) {
    constexpr int FirstThatFloats = 11;
    if (cell.water && cell.id < FirstThatFloats) {
        LayOn<Obstacle>(slot, Constants::OBSTACLE);
        slot.passable = cell.whole;
        slot.gravity = slot.gravity && cell.whole;
    }
}
static const CreationStep generateObstacles(Creation::GenerateObstacles, PlaceObstacle);

}  // namespace match3
