#pragma once

#include <string>

#include "tools/editor/actions/CellAction.h"

namespace tools {

// Puts another piece into the cell, told as in boards written in letters: "Xo+2". Whatever lies
// below the piece or around it stays.
class CellPieceAction : public CellAction {
    REFLECTED(CellAction)

    std::string piece = "?";  // any fruit

    void DoAction() override;
};

}  // namespace tools
