#include "match3/covers/Obstacle.h"

#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/files/LevelData.h"

namespace match3 {

FIELDS(Obstacle)

bool Obstacle::IsWantedIn(const CellData& cell) {
    constexpr int FirstThatFloats = 11;
    return cell.water && cell.id < FirstThatFloats;
}

static void PlaceObstacle(Slot& slot, const CellData& cell) {
    if (Obstacle::IsWantedIn(cell)) {
        LayOn<Obstacle>(slot, Constants::OBSTACLE);
        slot.passable = cell.whole;
        slot.gravity = slot.gravity && cell.whole;
    }
}
static const CreationStep generateObstacles(Creation::GenerateObstacles, PlaceObstacle);

}  // namespace match3
