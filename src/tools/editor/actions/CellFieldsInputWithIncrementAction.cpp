/*
 * Writes the inspector's values into the cell, then raises the chosen ones in cellData.
 */
#include "tools/editor/actions/CellFieldsInputAction.h"
#include "tools/editor/fields/InspectPopup.h"

namespace tools {

// For what is numbered: the next cell gets the next numbers.
class CellFieldsInputWithIncrementAction : public CellFieldsInputAction {
    REFLECTED(CellFieldsInputAction)

    std::vector<FieldOf<match3::CellData>> increment;

    void DoAction() override {
        // The cell comes first: with 5 in cellData it gets 5, and 6 waits for the next one.
        CellFieldsInputAction::DoAction();
        for (const FieldWrapper& field : increment) {
            FieldWrapper next = field.TargetValue(cellData);
            // Both numbers rise, but SetValue() writes only the one of the field's kind.
            ++next.fieldValue.intValue;
            ++next.fieldValue.floatValue;
            next.SetValue(cellData);
        }
        if (InspectPopup* inspector = InspectPopup::GetInstance()) {
            inspector->Repaint();
        }
    }
};
FIELDS(CellFieldsInputWithIncrementAction, increment)

}  // namespace tools
