#include "tools/editor/actions/CellAction.h"

namespace tools {

// Leaves a hole, as in a new level.
class CellClearAction : public CellAction {
    REFLECTED(CellAction)

    void DoAction() override { Cell() = {}; }
};
FIELDS(CellClearAction)

}  // namespace tools
