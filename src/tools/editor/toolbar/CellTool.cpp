#include "tools/editor/toolbar/CellTool.h"

#include "tools/editor/popup/CreatorPopup.h"
#include "ui/windows/UIMainController.h"

namespace tools {

FIELDS(CellTool, mainAction, altAction, blockAction, unlockAction)

void CellTool::OnSelect() {
    ui::Window<CreatorPopup>()->SetCellTool(*this);
}

}  // namespace tools
