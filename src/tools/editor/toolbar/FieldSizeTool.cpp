#include "engine/base/Log.h"
#include "match3/covers/Gnome.h"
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
            Resize(creator->targetData->levelData);
        }
        DataInputTool::OnEndEdit();
    }

private:
    void Resize(match3::FieldData& level) const {
        const int linesMore = Height - level.Height();
        level.lines.resize(static_cast<std::size_t>(Height));
        for (match3::LineData& line : level.lines) {
            line.cells.resize(static_cast<std::size_t>(Width));
        }
        for (match3::PhotoFragment& photo : level.photoFragments) {
            photo.y += linesMore;  // it counts from the bottom
        }
        std::erase_if(level.photoFragments, [this](const match3::PhotoFragment& photo) {
            return photo.y < 0 || photo.x + match3::Gnome::Reach(photo.type).x >= Width;
        });
    }
};
FIELDS(FieldSizeTool, Width, Height)

}  // namespace tools
