#include "tools/editor/actions/CellAction.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

// As CellValuesAction, for the animal that is hidden in the cell.
class CellHiddenAnimalAction : public CellAction {
    REFLECTED(CellAction)

    std::vector<FieldOf<match3::HiddenAnimalItem>> fields;

    void DoAction() override { SetValues(fields, Cell().hA); }
};
FIELDS(CellHiddenAnimalAction, fields)

}  // namespace tools
