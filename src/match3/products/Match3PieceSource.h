#pragma once

#include "game/products/ShownSource.h"

namespace match3 {
class Chip;
}  // namespace match3

namespace match3 {

// Pieces that appear on the board, each in place of a random one.
class Match3PieceSource : public game::ShownSource {
    REFLECTED(game::ShownSource)

    void DoAction(int count) override;
    int GetProductBalance() const override { return 0; }

protected:
    virtual match3::Chip* Place() const = 0;  // null when no piece can give way
};

}  // namespace match3
