#include "tools/editor/popup/CreatorPopup.h"
#include "tools/editor/toolbar/DataInputTool.h"

namespace tools {

// Some of what the level as a whole has: its colours, its goals...
class LevelDataTool : public DataInputTool {
    REFLECTED(DataInputTool)

    std::vector<std::string> fieldNames;

    EditedValue Target() override {
        return EditedValue([popup = creator] {
            return popup && popup->targetData ? &popup->targetData->levelData : nullptr;
        });
    }
    std::vector<std::string> Fields() const override { return fieldNames; }
};
FIELDS(LevelDataTool, fieldNames)

}  // namespace tools
