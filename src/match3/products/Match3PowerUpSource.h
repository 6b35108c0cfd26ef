/*
 * A piece source whose power-up is chosen by a radius; counting and showing are left to the base.
 */
#pragma once

#include "match3/products/Match3PieceSource.h"

namespace match3 {

class Match3PowerUpSource : public Match3PieceSource {
    REFLECTED(Match3PieceSource)

    int Radius() const { return m_Radius; }

protected:
    match3::Chip* Place() const override;

private:
    int m_Radius = 0;
};

}  // namespace match3
