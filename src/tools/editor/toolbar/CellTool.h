#pragma once

#include <memory>

#include "tools/editor/actions/BaseAction.h"
#include "tools/editor/toolbar/ClickTool.h"

namespace tools {

// What the designer paints with: once its button was pressed, it acts on the cells that he touches.
class CellTool : public ClickTool {
    REFLECTED(ClickTool)

    std::unique_ptr<BaseAction> mainAction;
    std::unique_ptr<BaseAction> altAction;     // with Alt or the right mouse button
    std::unique_ptr<BaseAction> blockAction;   // with L
    std::unique_ptr<BaseAction> unlockAction;  // with U

    void OnSelect() override;
    virtual void SelectAgain() {}  // it was selected already
    virtual void OnDeselect() {}   // before a tool is selected, also this one again

    // Null where it does nothing.
    virtual BaseAction* MainAction() { return mainAction.get(); }
    virtual BaseAction* AltAction() { return altAction.get(); }
    virtual BaseAction* BlockAction() { return blockAction.get(); }
    virtual BaseAction* UnlockAction() { return unlockAction.get(); }
};

}  // namespace tools
