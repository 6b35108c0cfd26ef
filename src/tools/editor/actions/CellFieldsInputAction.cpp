/*
 * Copies the listed fields, and no others, from the action's own cellData into the cell.
 */
#include "tools/editor/actions/CellFieldsInputAction.h"

namespace tools {

FIELDS(CellFieldsInputAction, fields)

std::vector<std::string> CellFieldsInputAction::GetFields() const {
    std::vector<std::string> names;
    for (const FieldWrapper& field : fields) {
        names.push_back(field.fieldName);
    }
    return names;
}

void CellFieldsInputAction::DoAction() {
    for (const FieldWrapper& field : fields) {
        // The listed wrapper only names the field; the value comes from cellData.
        field.TargetValue(cellData).SetValue(Cell());
    }
}

}  // namespace tools
