#include "tools/editor/actions/CellFieldsInputAction.h"
#include "tools/editor/fields/InspectPopup.h"
#include "tools/editor/toolbar/CellTool.h"

namespace tools {

// Paints with values that the designer writes into the inspector, which is open meanwhile.
class CellInputTool : public CellTool {
    REFLECTED(CellTool)

    std::unique_ptr<CellFieldsInputAction> inputAction;

    BaseAction* MainAction() override { return inputAction.get(); }

    void OnSelect() override {
        CellTool::OnSelect();
        InspectPopup& inspector = *InspectPopup::GetInstance();
        skipDefault = inspector.SkipDefault();
        inspector.SkipDefault(false);
        inspector.Init(EditedValue(*inputAction, inputAction->cellData), inputAction->GetFields());
        inspector.Open();
    }

    void OnDeselect() override {
        InspectPopup::GetInstance()->Close();
        InspectPopup::GetInstance()->SkipDefault(skipDefault);
    }

private:
    bool skipDefault = false;  // what the inspector did before
};
FIELDS(CellInputTool, inputAction)

}  // namespace tools
