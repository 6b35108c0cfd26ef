#include "tools/editor/actions/CellAction.h"

namespace tools {

// Several steps on one cell. One that can't be done ends them:
//
//     - CellActions
//       - CellClearAction
//       - CellValueAction field exists yes
class CellActions : public CellAction {
    REFLECTED(CellAction)

    std::vector<std::unique_ptr<BaseAction>> actions;

    void DoAction() override {
        for (const std::unique_ptr<BaseAction>& action : actions) {
            Do(*action);
        }
    }
};
FIELDS(CellActions, actions)

}  // namespace tools
