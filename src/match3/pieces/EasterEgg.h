/*
 * Builds on the colour reaction of ColorReactingChip and adds its own start and the prefix for its
 * flight effects.
 */
#pragma once

#include "match3/board/Constants.h"
#include "match3/pieces/ColorReactingChip.h"

namespace match3 {

class EasterEgg : public ColorReactingChip {
    REFLECTED(ColorReactingChip)

    void Initialize(const CellData* cell) override;

protected:
    std::string_view FlightPrefix() const override {
        return Constants::EASTER_EGG_COLLECT_EFFECT_PREFIX;
    }
};

}  // namespace match3
