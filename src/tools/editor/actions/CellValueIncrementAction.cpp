/*
 * Moves a number in the cell one step up or down and stops at the end of intRange.
 */
#include <algorithm>

#include "tools/editor/actions/CellAction.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

// One more, or without `add` one less: "CellValueIncrementAction add, intRange 0 3, field ice"
class CellValueIncrementAction : public CellAction {
    REFLECTED(CellAction)

    bool add = false;
    match3::MinMaxIntValue intRange;
    FieldOf<match3::CellData> field;

    void DoAction() override {
        FieldWrapper changed = field.TargetValue(Cell());
        changed.fieldValue.intValue = Next(changed.fieldValue.intValue);
        // Both numbers take the step, and SetValue() writes the one that fits the field.
        changed.fieldValue.floatValue = Next(changed.fieldValue.floatValue);
        changed.SetValue(Cell());
    }

private:
    template <class Number>
    Number Next(Number now) const {
        // With intRange 0 3, adding turns 2 into 3 and leaves 3 as it is.
        return add ? std::min(static_cast<Number>(intRange.max), now + 1)
                   : std::max(static_cast<Number>(intRange.min), now - 1);
    }
};
FIELDS(CellValueIncrementAction, add, intRange, field)

}  // namespace tools
