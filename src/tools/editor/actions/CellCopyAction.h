#pragma once

#include <optional>

#include "tools/editor/actions/CellAction.h"
#include "tools/editor/actions/IWithoutUndo.h"

namespace tools {

// Keeps the cell for whoever pastes it next, also into another level.
class CellCopyAction : public CellAction, public IWithoutUndo {
    REFLECTED(CellAction)

    static const std::optional<match3::CellData>& Copied();

    void DoAction() override;
};

}  // namespace tools
