#pragma once

#include <vector>

#include "match3/moves/ChipMapMarker.h"

namespace match3 {

// All shapes that one swap can complete, by families; within one in the order in which they are
// tried.
class HintMapper {
public:
    enum class Family {
        MiniCross,  // three across the move, the moved piece in the middle
        ThreeLine,  // three, the moved piece at an end
        FourLine,
        Square4,
        MiniT,
        FiveAngle,
        FiveLine,
        SixAngle,
        SevenAngle
    };

    static const std::vector<ChipMapMarker>& MarkersOf(Family family);
};

}  // namespace match3
