#include "tools/editor/actions/CellAction.h"
#include "tools/editor/actions/CellCondition.h"

namespace tools {

// Another action, if the cell is as it must be:
//
//     - CellValueConditionAction
//       condition
//         field exists no
//       action
//         - ExceptionAction message "There is no cell here."
class CellValueConditionAction : public CellAction {
    REFLECTED(CellAction)

    CellCondition condition;
    std::unique_ptr<BaseAction> action;

    void DoAction() override {
        if (condition.Need(Cell())) {
            Do(*action);
        }
    }
};
FIELDS(CellValueConditionAction, condition, action)

}  // namespace tools
