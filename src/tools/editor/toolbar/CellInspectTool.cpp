#include "tools/editor/fields/InspectPopup.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "tools/editor/toolbar/CellTool.h"
#include "ui/windows/UIMainController.h"

namespace tools {

// Shows all that a touched cell has, to be changed there.
class CellInspectTool : public CellTool {
    REFLECTED(CellTool)

    void OnSelect() override {
        CellTool::OnSelect();
        InspectPopup::GetInstance()->Open();
        InspectPopup::GetInstance()->onEndEdit.Add(this, &CellInspectTool::OnEndEdit);
    }

    // What is being edited then counts: closing it ends the edit.
    void OnDeselect() override {
        InspectPopup::GetInstance()->Close();
        InspectPopup::GetInstance()->onEndEdit.Remove(this, &CellInspectTool::OnEndEdit);
    }

    void OnEndEdit() {
        auto* popup = ui::Window<CreatorPopup>();
        popup->RaiseGenerators();
        popup->RegisterAction();
        popup->UpdateOverlay();
    }
};
FIELDS(CellInspectTool)

}  // namespace tools
