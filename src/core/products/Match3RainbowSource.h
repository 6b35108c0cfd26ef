/*
 * Declares a piece source that differs from its base only in its Place().
 */
#pragma once

#include "core/products/Match3PieceSource.h"

namespace core {

class Match3RainbowSource : public Match3PieceSource {
    REFLECTED(Match3PieceSource)

protected:
    match3::Chip* Place() const override;
};

}  // namespace core
