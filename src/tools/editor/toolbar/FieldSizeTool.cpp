#include "engine/base/Log.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "tools/editor/toolbar/DataInputTool.h"

namespace tools {

// How many columns and lines the level has. They come and go at the right and at the bottom.
class FieldSizeTool : public DataInputTool {
    REFLECTED(DataInputTool)

    int Width = 0;
    int Height = 0;

    std::vector<std::string> Fields() const override { return {"Width", "Height"}; }

    void OnBeforeEdit() override {
        Width = creator->targetData->levelData.Width();
        Height = creator->targetData->levelData.Height();
    }

    void OnEndEdit() override {
        if (Width < 0 || Height < 0) {
            engine::Log::Error("Wrong size");
        } else {
            std::vector<match3::LineData>& lines = creator->targetData->levelData.lines;
            lines.resize(static_cast<std::size_t>(Height));
            for (match3::LineData& line : lines) {
                line.cells.resize(static_cast<std::size_t>(Width));
            }
        }
        DataInputTool::OnEndEdit();
    }
};
FIELDS(FieldSizeTool, Width, Height)

}  // namespace tools
