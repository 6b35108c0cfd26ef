/*
 * Holds one copied cell for the whole program, which Copied() hands out and which is empty until
 * something is copied.
 */
#include "tools/editor/actions/CellCopyAction.h"

#include "engine/base/BeginAnew.h"
#include "tools/editor/fields/ObjectExtensions.h"

namespace tools {

FIELDS(CellCopyAction)

static std::optional<match3::CellData> copiedCell;
static const engine::BeginAnew forgetCopiedCell([] { copiedCell.reset(); });

const std::optional<match3::CellData>& CellCopyAction::Copied() {
    return copiedCell;
}

void CellCopyAction::DoAction() {
    // A clone, so that later edits of the cell don't reach the copy.
    copiedCell = ObjectExtensions::DeepClone(Cell());
}

}  // namespace tools
