#pragma once

#include "game/products/Match3PieceSource.h"

namespace game {

class Match3SwapRocketSource : public Match3PieceSource {
    REFLECTED(Match3PieceSource)

protected:
    match3::Chip* Place() const override;
};

}  // namespace game
