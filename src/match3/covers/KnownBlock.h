#pragma once

#include "engine/base/Registry.h"
#include "match3/board/ChipType.h"
#include "match3/levels/files/LevelData.h"

namespace match3 {

class Slot;

// What a level's cell with that `fruit` gets once all pieces lie there. It stands in the kind's own
// file:
//
//     static const KnownBlock drill(ChipType::BidirectionalDrill, PlaceDrill);
class KnownBlock {
public:
    KnownBlock(ChipType fruit, void (*place)(Slot& slot, const CellData& cell),
               const engine::Claim& claim = {});

private:
    engine::Registered known;
};

}  // namespace match3
