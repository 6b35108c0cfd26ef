#pragma once

#include "match3/board/Constants.h"
#include "match3/pieces/ColorReactingChip.h"

namespace match3 {

// A beach ball.
class ColorBall : public ColorReactingChip {
    REFLECTED(ColorReactingChip)

    void Initialize(const CellData* cell) override;

protected:
    std::string_view FlightPrefix() const override {
        return Constants::COLOR_BALL_COLLECT_EFFECT_PREFIX;
    }
};

}  // namespace match3
