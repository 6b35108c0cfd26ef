#include "match3/covers/Water.h"

#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/covers/Area.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/files/BoardLetters.h"

namespace match3 {

FIELDS(Water)

static const LayerSign waterSign('^', "pond", &CellData::water,
                                 [](const Slot& slot) { return slot.water ? 1 : 0; });

static void PlaceWater(Slot& slot, const CellData& cell) {
    if (cell.water) {
        slot.water = true;
        LayOn<Water>(slot, Constants::WATER);
    }
}
static const CreationStep generateWater(Creation::GenerateWater, PlaceWater);

void Water::Initialize() {
    if (slot) {
        Area::DrawBorders(*this, *slot, [](const Slot& there) -> bool { return there.water; });
    }
}

}  // namespace match3
