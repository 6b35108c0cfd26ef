#include "tools/editor/toolbar/DataInputTool.h"

#include "tools/editor/fields/InspectPopup.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "ui/windows/UIMainController.h"

namespace tools {

FIELDS(DataInputTool)

void DataInputTool::OnSelect() {
    creator = ui::Window<CreatorPopup>();
    InspectPopup& inspector = *creator->inspectPopup;
    inspector.Close();  // another tool may still be at it
    OnBeforeEdit();
    skip = inspector.SkipDefault();
    inspector.SkipDefault(false);
    inspector.Init(Target(), Fields());
    inspector.Open();
    inspector.StartEdit();
    inspector.onEndEdit.Add(this, &DataInputTool::OnEndEdit);
}

void DataInputTool::OnEndEdit() {
    creator->RegisterAction();
    creator->UpdateOverlay();
    InspectPopup& inspector = *creator->inspectPopup;
    inspector.SkipDefault(skip);
    inspector.onEndEdit.Remove(this, &DataInputTool::OnEndEdit);
    inspector.Clear();
    inspector.Close();
}

}  // namespace tools
