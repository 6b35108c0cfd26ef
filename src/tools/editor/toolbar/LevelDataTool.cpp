#include "tools/editor/fields/FieldName.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "tools/editor/toolbar/DataInputTool.h"

namespace tools {

// Some of what the level as a whole has: its colours, its goals...
class LevelDataTool : public DataInputTool {
    REFLECTED(DataInputTool)

    std::vector<FieldName<match3::FieldData>> fieldNames;

    EditedValue Target() override {
        return EditedValue([popup = creator] {
            return popup && popup->targetData ? &popup->targetData->levelData : nullptr;
        });
    }
    std::vector<std::string> Fields() const override {
        return {fieldNames.begin(), fieldNames.end()};
    }
};
FIELDS(LevelDataTool, fieldNames)

}  // namespace tools
