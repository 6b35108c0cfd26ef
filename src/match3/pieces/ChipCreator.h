#pragma once

#include "engine/base/Vector.h"
#include "match3/board/ChipType.h"

namespace match3 {

class Chip;

// Makes a piece by its kind alone, for those out of which pieces come: generators, boxes, shooters.
class ChipCreator {
public:
    // It lies in no cell yet. Null for a kind that doesn't come this way, or not now.
    static Chip* GetChip(ChipType type, engine::Vec3 place = {});

    static bool Makes(ChipType type);

    // One of the level's fruits, each as likely.
    static int GetRandomColour();
};

}  // namespace match3
