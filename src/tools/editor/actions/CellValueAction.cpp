/*
 * Writes the one value that the file gives into the named field of the edited cell.
 */
#include "tools/editor/actions/CellAction.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

// "CellValueAction field fruit 3"
class CellValueAction : public CellAction {
    REFLECTED(CellAction)

    FieldOf<match3::CellData> field;

    void DoAction() override { field.SetValue(Cell()); }
};
FIELDS(CellValueAction, field)

}  // namespace tools
