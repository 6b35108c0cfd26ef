#include "tools/editor/actions/CellAction.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

// Several fields at once:
//
//     - CellValuesAction
//       - id 25
//       - boxLevel 2
class CellValuesAction : public CellAction {
    REFLECTED(CellAction)

    std::vector<FieldOf<match3::CellData>> fields;

    void DoAction() override { SetValues(fields, Cell()); }
};
FIELDS(CellValuesAction, fields)

}  // namespace tools
