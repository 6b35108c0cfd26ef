#include "tools/editor/toolbar/CellTool.h"

#include "tools/editor/popup/CreatorPopup.h"
#include "ui/windows/UIMainController.h"

namespace tools {

FIELDS(CellTool, mainAction, altAction, blockAction, unlockAction)

void CellTool::OnSelect() {
    auto* editor = ui::Window<CreatorPopup>();
    if (editor->SelectedTool() == this) {
        SelectAgain();
        ClickTool::ShowArt();
    }
    editor->SetCellTool(*this);
}

}  // namespace tools
