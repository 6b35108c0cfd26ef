/*
 * Replaces the whole cell with a fresh clone of the copied one, or leaves it alone when nothing
 * was copied.
 */
#include "tools/editor/actions/CellCopyAction.h"
#include "tools/editor/fields/ObjectExtensions.h"

namespace tools {

class CellPasteAction : public CellAction {
    REFLECTED(CellAction)

    void DoAction() override {
        if (CellCopyAction::Copied()) {
            Cell() = ObjectExtensions::DeepClone(*CellCopyAction::Copied());
        }
    }
};
FIELDS(CellPasteAction)

}  // namespace tools
