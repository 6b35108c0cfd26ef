/*
 * Reads the named field out of a cell and compares it with the value that the condition itself
 * holds.
 */
#include "tools/editor/actions/CellCondition.h"

namespace tools {

NAMES(CellCondition::Equality, Equal, NotEqual, More, Less)
FIELDS(CellCondition, equality, field)

bool CellCondition::Need(match3::CellData& cell) const {
    const FieldWrapper there = field.TargetValue(cell);
    const bool equal = FieldWrapper::EqualValue(there, field);
    switch (equality) {
        case Equality::Equal:
            return equal;
        case Equality::NotEqual:
            return !equal;
        case Equality::More:
            return !equal && FieldWrapper::MoreValue(there, field);
        case Equality::Less:
            // Less is what remains after equal and more: with "ice 2" in the condition, a cell
            // with ice 1 is neither.
            return !equal && !FieldWrapper::MoreValue(there, field);
    }
    return false;
}

}  // namespace tools
