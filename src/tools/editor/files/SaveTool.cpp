#include <stdexcept>

#include "engine/base/Format.h"
#include "tools/editor/files/LevelFiles.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "ui/windows/UIMainController.h"

namespace tools {

// Writes the level to its own file.
class SaveTool : public ClickTool {
    REFLECTED(ClickTool)

    void OnSelect() override {
        LevelFiles::Try([] {
            match3::LevelData* level = ui::Window<CreatorPopup>()->targetData;
            if (!level) {
                throw std::runtime_error("No level is open.");
            }
            const std::filesystem::path file =
                LevelFiles::PathOf(LevelFiles::NameOf(*level), ".level");
            LevelFiles::Save(*level, file);
            return engine::Format("Saved: {0}", LevelFiles::Shown(file));
        });
    }
};
FIELDS(SaveTool)

}  // namespace tools
