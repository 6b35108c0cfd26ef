/*
 * Chooses only the piece, a rainbow; the base repeats and shows it.
 */
#pragma once

#include "match3/products/Match3PieceSource.h"

namespace match3 {

class Match3RainbowSource : public Match3PieceSource {
    REFLECTED(Match3PieceSource)

protected:
    match3::Chip* Place() const override;
};

}  // namespace match3
