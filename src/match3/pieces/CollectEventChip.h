#pragma once

#include "match3/pieces/BerryChip.h"

namespace match3 {

// A plain piece that a live event or a tournament collects.
class CollectEventChip : public BerryChip {
    REFLECTED(BerryChip)

    int chipEventId = 0;  // by which they count it, not by its id
    std::string flyPrefabName;
    std::string chipCrushSoundName;
    std::string crushEffectName;

protected:
    Leaving GetLeaving() const override {
        return {flyPrefabName, chipCrushSoundName, crushEffectName};
    }
};

}  // namespace match3
