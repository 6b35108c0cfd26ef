#include "tools/editor/actions/CellAction.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "ui/windows/UIMainController.h"

namespace tools {

// Acts on every cell at once. What the designer paints with stays as it is.
class FieldTool : public ClickTool {
    REFLECTED(ClickTool)

    std::unique_ptr<CellAction> cellAction;

    void OnSelect() override {
        auto* popup = ui::Window<CreatorPopup>();
        match3::LevelData& level = *popup->targetData;
        for (int x = 0; x < level.levelData.Width(); ++x) {
            for (int y = 0; y < level.levelData.Height(); ++y) {
                cellAction->SetTarget(level, x, y);
                cellAction->DoAction();
            }
        }
        popup->RaiseGenerators();
        popup->RegisterAction();
        popup->UpdateOverlay();
    }
};
FIELDS(FieldTool, cellAction)

}  // namespace tools
