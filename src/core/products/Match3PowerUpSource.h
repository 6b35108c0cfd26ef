/*
 * Declares a piece source that supplies its own Place() and a radius, which is 0 until set.
 */
#pragma once

#include "core/products/Match3PieceSource.h"

namespace core {

class Match3PowerUpSource : public Match3PieceSource {
    REFLECTED(Match3PieceSource)

    int Radius() const { return m_Radius; }

protected:
    match3::Chip* Place() const override;

private:
    int m_Radius = 0;
};

}  // namespace core
