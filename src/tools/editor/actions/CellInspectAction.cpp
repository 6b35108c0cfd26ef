/*
 * Hands the edited cell to the inspector and leaves the level itself as it is.
 */
#include "tools/editor/actions/CellAction.h"
#include "tools/editor/actions/IWithoutReload.h"
#include "tools/editor/actions/IWithoutUndo.h"
#include "tools/editor/fields/InspectPopup.h"

namespace tools {

class CellInspectAction : public CellAction, public IWithoutUndo, public IWithoutReload {
    REFLECTED(CellAction)

    void DoAction() override {
        // Without a creator window there is no inspector, and nothing happens.
        if (InspectPopup* inspector = InspectPopup::GetInstance()) {
            inspector->Init(EditedCell());
        }
    }
};
FIELDS(CellInspectAction)

}  // namespace tools
