#include <stdexcept>

#include "engine/base/Format.h"
#include "tools/editor/files/LevelFiles.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "tools/editor/toolbar/DataInputTool.h"

namespace tools {

// Asks for the name of a file, and puts what it says in place of the level.
class LoadTool : public DataInputTool {
    REFLECTED(DataInputTool)

    std::string fileName;

    std::vector<std::string> Fields() const override { return {"fileName"}; }

    void OnBeforeEdit() override {
        if (!creator->targetData) {
            throw std::runtime_error("No level is open.");
        }
        fileName = LevelFiles::NameOf(*creator->targetData).string();
    }

    void OnEndEdit() override {
        LevelFiles::Try([this] {
            const std::filesystem::path file = LevelFiles::PathOf(fileName, ".level");
            creator->targetData->levelData = LevelFiles::Load(file);
            LevelFiles::Rename(*creator->targetData, fileName);
            return engine::Format("Loaded: {0}", LevelFiles::Shown(file));
        });
        DataInputTool::OnEndEdit();
    }
};
FIELDS(LoadTool, fileName)

}  // namespace tools
