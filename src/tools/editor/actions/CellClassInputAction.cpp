#include "tools/editor/actions/CellAction.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

// Empties one of the cell's records: "CellClassInputAction field hA"
class CellClassInputAction : public CellAction {
    REFLECTED(CellAction)

    FieldOf<match3::CellData> field;

    void DoAction() override {
        match3::CellData untouched;
        field.TargetValue(untouched).SetValue(Cell());
    }
};
FIELDS(CellClassInputAction, field)

}  // namespace tools
